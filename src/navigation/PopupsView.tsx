import { useEffect } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { appNavigator } from './appNavigator';
import { blockDoubleTap } from './blockDoubleTap';
import { PopupView } from './PopupView';

export function PopupsView() {
  const { popups, root } = appNavigator();
  const renderedPopups = useObservable(popups.rendered, (popupList) => popupList);
  const openPopups = useObservable(popups.open, (popupList) => popupList);
  const pageCount = useObservable(root.pages, (pages) => pages.length);
  const isOnTop = openPopups.some(({ level }) => level >= pageCount);
  useEffect(() => setPagesBlocked(isOnTop), [isOnTop]);
  useEffect(() => blockDoubleTap(popups.open), [popups]);
  return (
    <>
      {renderedPopups.map((popup) => (
        <PopupView
          key={popup.id}
          popup={popup}
          popups={popups}
          isOpen={openPopups.includes(popup)}
          isCovered={popup.level < pageCount}
        />
      ))}
      {/* Ionic's focus trap needs a focusable element after the popup. Without one, the Tab key leaves the document. */}
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: the focus is sent on at once */}
      {isOnTop && <span tabIndex={0} />}
    </>
  );
}

/** Makes the pages below a popup inert. Otherwise, a second click would open the popup twice. */
function setPagesBlocked(areBlocked: boolean): void {
  const pages = document.querySelectorAll<HTMLElement>('ion-app > ion-nav, ion-app > div > nav');
  for (const element of pages) element.inert = areBlocked;
}
