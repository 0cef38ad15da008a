/** What a message of several lines needs above a sheet. */
const MESSAGE_HEIGHT = 160;

/**
 * How far above the lower edge of the window a message stands. It covers nothing that the user may want to
 * press next: neither the field, the tabs or the round button below a page, nor the buttons of a sheet.
 */
export function toastOffset(): number {
  const sheet = [...document.querySelectorAll(OPEN_SHEET_SELECTOR)].at(-1);
  const below = sheet
    ? [toastPositionInSheet(sheet)]
    : [findBottomBar(document), ...document.querySelectorAll('ion-fab')];
  // The button of a covered page has no place.
  const tops = below.map((element) => element?.getBoundingClientRect().top || innerHeight);
  return Math.max(0, innerHeight - Math.min(...tops));
}

/** A sheet that is closing has made its content inert. */
const OPEN_SHEET_SELECTOR = 'ion-modal:not(.overlay-hidden, :has(> * > [inert]))';

function toastPositionInSheet(sheet: Element): Element | undefined {
  const content = sheet.querySelector('.ion-content-scroll-host') ?? sheet;
  const { top, bottom } = content.getBoundingClientRect();
  // A dialog in the middle of a wide window.
  if (bottom < innerHeight - MESSAGE_HEIGHT) return;
  if (top > MESSAGE_HEIGHT) return content;
  return findBottomBar(sheet) ?? findLowestButton(sheet);
}

/** In a wide window the tabs stand at the side, from top to bottom. */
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
