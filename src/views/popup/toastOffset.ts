/** The height in pixels that a toast of several lines needs above a sheet. */
const MESSAGE_HEIGHT = 160;

/** Returns the height of the app. Unlike `innerHeight`, it excludes the on-screen keyboard on iOS. */
const appHeight = () => document.body.clientHeight;

/**
 * Returns the space in pixels between a toast and the bottom of the app. The toast must not
 * cover controls that the user may need next, such as text fields, tabs and the buttons of a sheet.
 */
export function toastOffset(): number {
  const sheet = [...document.querySelectorAll(OPEN_SHEET_SELECTOR)].at(-1);
  const elementsBelow = sheet
    ? [toastPositionInSheet(sheet)]
    : [findBottomBar(document), ...document.querySelectorAll('ion-fab')];
  // Buttons of covered pages have no position.
  const tops = elementsBelow.map((element) => element?.getBoundingClientRect().top || appHeight());
  return Math.max(0, appHeight() - moveAboveFocusedField(Math.min(...tops)));
}

/**
 * Returns another position for the lower edge of a toast if it would cover the text field in use. In a field
 * that fills the screen, the toast covers the beginning, because users mostly write at the end.
 */
function moveAboveFocusedField(edge: number): number {
  const field = document.querySelector(':read-write:focus')?.getBoundingClientRect();
  const isCovered = field && field.top < edge && field.bottom > edge - MESSAGE_HEIGHT;
  return isCovered ? Math.max(field.top, MESSAGE_HEIGHT) : edge;
}

/** Excludes sheets that are closing, whose content is inert. */
const OPEN_SHEET_SELECTOR = 'ion-modal:not(.overlay-hidden, :has(> * > [inert]))';

function toastPositionInSheet(sheet: Element): Element | undefined {
  const content = sheet.querySelector('.ion-content-scroll-host') ?? sheet;
  const { top, bottom } = content.getBoundingClientRect();
  // A dialog in a wide window leaves enough space below it.
  if (bottom < appHeight() - MESSAGE_HEIGHT) return;
  if (top > MESSAGE_HEIGHT) return content;
  return findBottomBar(sheet) ?? findLowestButton(sheet);
}

/** Whether the bar is at the bottom of the window. In wide windows, the tabs are at the side. */
function isAtBottomEdge(bar: Element): boolean {
  const { top, bottom } = bar.getBoundingClientRect();
  return top > appHeight() / 2 && bottom >= appHeight() - 1;
}

const findBottomBar = (view: ParentNode) =>
  [...view.querySelectorAll('ion-footer, nav')].findLast(isAtBottomEdge);

function findLowestButton(sheet: Element): Element | undefined {
  const isLow = (button: Element) => {
    const { top, bottom, width } = button.getBoundingClientRect();
    return width > 0 && top > appHeight() / 2 && bottom <= appHeight();
  };
  return [...sheet.querySelectorAll('ion-button')].findLast(isLow);
}
