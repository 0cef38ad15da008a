/** The height in pixels that a toast of several lines needs above a sheet. */
const MESSAGE_HEIGHT = 160;

/**
 * Returns the space in pixels between a toast and the bottom of the window. The toast must not
 * cover controls that the user may need next, such as text fields, tabs and the buttons of a sheet.
 */
export function toastOffset(): number {
  const sheet = [...document.querySelectorAll(OPEN_SHEET_SELECTOR)].at(-1);
  const elementsBelow = sheet
    ? [toastPositionInSheet(sheet)]
    : [findBottomBar(document), ...document.querySelectorAll('ion-fab')];
  // Buttons of covered pages have no position.
  const tops = elementsBelow.map((element) => element?.getBoundingClientRect().top || innerHeight);
  return Math.max(0, innerHeight - Math.min(...tops));
}

/** Excludes sheets that are closing, whose content is inert. */
const OPEN_SHEET_SELECTOR = 'ion-modal:not(.overlay-hidden, :has(> * > [inert]))';

function toastPositionInSheet(sheet: Element): Element | undefined {
  const content = sheet.querySelector('.ion-content-scroll-host') ?? sheet;
  const { top, bottom } = content.getBoundingClientRect();
  // A dialog in a wide window leaves enough space below it.
  if (bottom < innerHeight - MESSAGE_HEIGHT) return;
  if (top > MESSAGE_HEIGHT) return content;
  return findBottomBar(sheet) ?? findLowestButton(sheet);
}

/** Whether the bar is at the bottom of the window. In wide windows, the tabs are at the side. */
function isAtBottomEdge(bar: Element): boolean {
  const { top, bottom } = bar.getBoundingClientRect();
  return top > innerHeight / 2 && bottom >= innerHeight - 1;
}

const findBottomBar = (view: ParentNode) =>
  [...view.querySelectorAll('ion-footer, nav')].findLast(isAtBottomEdge);

function findLowestButton(sheet: Element): Element | undefined {
  const isLow = (button: Element) => {
    const { top, bottom, width } = button.getBoundingClientRect();
    return width > 0 && top > innerHeight / 2 && bottom <= innerHeight;
  };
  return [...sheet.querySelectorAll('ion-button')].findLast(isLow);
}
