import { useEffect } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { appNavigator } from './appNavigator';
import { blockDoubleTap } from './blockDoubleTap';
import { PopupView } from './PopupView';

/** All dialogs and sheets on the screen. */
export function PopupsView() {
  const { popups, root } = appNavigator();
  const drawn = useObservable(popups.rendered, (all) => all);
  const open = useObservable(popups.open, (all) => all);
  const height = useObservable(root.pages, (pages) => pages.length);
  const isOnTop = open.some(({ level }) => level >= height);
  useEffect(() => setPagesBlocked(isOnTop), [isOnTop]);
  useEffect(() => blockDoubleTap(popups.open), [popups]);
  return (
    <>
      {drawn.map((popup) => (
        <PopupView
          key={popup.id}
          popup={popup}
          popups={popups}
          isOpen={open.includes(popup)}
          isCovered={popup.level < height}
        />
      ))}
      {/* Where the toolkit notices that the keyboard leaves a popup, and turns it back. */}
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the focus is sent on at once */}
      {isOnTop && <span tabIndex={0} />}
    </>
  );
}

/** While a popup is on top, the pages below take no press: a second one would open it twice. */
function setPagesBlocked(areBlocked: boolean): void {
  const pages = document.querySelectorAll<HTMLElement>('ion-app > ion-nav, ion-app > div > nav');
  for (const element of pages) element.inert = areBlocked;
}
