/** What a message of several lines needs above a sheet. */
const MESSAGE_HEIGHT = 160;

/**
 * How far above the lower edge of the window a message stands. It covers nothing that the user may want to
 * press next: neither the field, the tabs or the round button below a page, nor the buttons of a sheet.
 */
export function roomBelow(): number {
  const sheet = [...document.querySelectorAll(OPEN_SHEET)].at(-1);
  const below = sheet
    ? [placeInSheet(sheet)]
    : [bottomBar(document), ...document.querySelectorAll('ion-fab')];
  // The button of a covered page has no place.
  const tops = below.map((place) => place?.getBoundingClientRect().top || innerHeight);
  return Math.max(0, innerHeight - Math.min(...tops));
}

/** A sheet that is closing has made its content inert. */
const OPEN_SHEET = 'ion-modal:not(.overlay-hidden, :has(> * > [inert]))';

function placeInSheet(sheet: Element): Element | undefined {
  const content = sheet.querySelector('.ion-content-scroll-host') ?? sheet;
  const { top, bottom } = content.getBoundingClientRect();
  // A dialog in the middle of a wide window.
  if (bottom < innerHeight - MESSAGE_HEIGHT) return;
  if (top > MESSAGE_HEIGHT) return content;
  return bottomBar(sheet) ?? lowestButton(sheet);
}

/** In a wide window the tabs stand at the side, from top to bottom. */
function isAtEdge(bar: Element): boolean {
  const { top, bottom } = bar.getBoundingClientRect();
  return top > innerHeight / 2 && bottom >= innerHeight - 1;
}

const bottomBar = (view: ParentNode) =>
  [...view.querySelectorAll('ion-footer, nav')].findLast(isAtEdge);

function lowestButton(sheet: Element): Element | undefined {
  const isLow = (button: Element) => {
    const { top, bottom, width } = button.getBoundingClientRect();
    return width > 0 && top > innerHeight / 2 && bottom <= innerHeight;
  };
  return [...sheet.querySelectorAll('ion-button')].findLast(isLow);
}
