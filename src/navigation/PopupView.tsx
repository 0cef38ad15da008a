import { useEffect } from 'react';
import { useObservable } from '#/core/state/useObservable';
import { text } from '#/messages/text';
import { type AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { BottomSheet } from '#/views/popup/BottomSheet';
import { type PopupDialogAction, PopupDialogView } from '#/views/popup/PopupDialogView';
import { PopupSheetView } from '#/views/popup/PopupSheetView';
import { appNavigator } from './appNavigator';
import { PageFrame } from './PageFrame';
import type { OpenPopup, Popups } from './popups';
import { useFocusReturn } from './useFocusReturn';

/** All dialogs and sheets on the screen. */
export function PopupsView() {
  const { popups, root } = appNavigator();
  const drawn = useObservable(popups.drawn, (all) => all);
  const open = useObservable(popups.open, (all) => all);
  const height = useObservable(root.pages, (pages) => pages.length);
  const isOnTop = open.some(({ level }) => level >= height);
  useEffect(() => blockPages(isOnTop), [isOnTop]);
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
      {/* biome-ignore lint/a11y/noNoninteractiveTabindex: nobody stays on it */}
      {isOnTop && <span tabIndex={0} />}
    </>
  );
}

/** While a popup is on top, the pages below take no press: a second one would open it twice. */
function blockPages(areBlocked: boolean): void {
  const pages = document.querySelector<HTMLElement>('ion-app > ion-nav');
  if (pages) pages.inert = areBlocked;
}

interface PopupViewProps {
  readonly popup: OpenPopup;
  readonly popups: Popups;
  readonly isOpen: boolean;
  readonly isCovered: boolean;
}

function PopupView({ popup, popups, isOpen, isCovered }: PopupViewProps) {
  const { info, form, options } = popup;
  const returnFocus = useFocusReturn();
  const close = () => popups.close(popup);
  // The toolkit still moves a popup's elements when it says that it has closed.
  const gone = () =>
    setTimeout(() => {
      popups.gone(popup);
      if (!isCovered) returnFocus();
    });
  if (form === 'dialog') {
    return (
      <PopupDialogView
        {...dialogFor(info)}
        isOpen={isOpen}
        dismissible={options.dismissible}
        onClose={close}
        onClosed={gone}
      />
    );
  }
  return (
    <BottomSheet isOpen={isOpen} isCovered={isCovered} onClose={close} onClosed={gone} {...options}>
      <PageFrame>
        <SheetContent info={info} onClose={close} />
      </PageFrame>
    </BottomSheet>
  );
}

interface DialogContent {
  readonly title?: string;
  readonly message: string;
  readonly actions: readonly PopupDialogAction[];
}

function dialogFor(info: AppPopupInfo): DialogContent {
  switch (info.variant) {
    case 'confirmDialog':
      return { message: info.message, actions: [{ label: text('ok'), action: info.onPressed }] };
    case 'alertDialog':
      return {
        title: info.title,
        message: info.message,
        actions: [
          {
            label: info.mainButtonTitle ?? text('ok'),
            color: info.mainButtonColor ?? 'var(--accent)',
            action: info.onPositivePressed,
          },
          ...(info.secondButtonTitle
            ? [{ label: info.secondButtonTitle, color: info.secondaryButtonColor }]
            : []),
        ],
      };
    case 'requiredLoginDialog':
      return {
        title: text('login'),
        message: text('login'),
        actions: [
          { label: text('cancel') },
          { label: text('login'), action: () => void appNavigator().push(AppRouteInfo.login()) },
        ],
      };
    default:
      throw new TypeError(`${info.variant} is a sheet`);
  }
}

function SheetContent({ info, onClose }: { info: AppPopupInfo; onClose: () => void }) {
  switch (info.variant) {
    case 'alert':
      return <PopupSheetView kind="alert" onClose={onClose} {...info} />;
    case 'networkErrorBottomSheet':
      return (
        <PopupSheetView
          kind="noInternet"
          onClose={onClose}
          message={info.message}
          onPositivePressed={info.onRetryPressed}
        />
      );
    case 'commonBottomDetailsSheet':
      return (
        <PopupSheetView
          kind="award"
          onClose={onClose}
          title={info.title}
          showTopBar={info.isTopBarShowing}
        >
          {info.childWidget}
        </PopupSheetView>
      );
    default:
      throw new TypeError(`${info.variant} is a dialog`);
  }
}
