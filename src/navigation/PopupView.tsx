import { useObservable } from '#/core/state/useObservable';
import { text } from '#/messages/text';
import { type AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { BottomSheet } from '#/views/popup/BottomSheet';
import { type PopupDialogAction, PopupDialogView } from '#/views/popup/PopupDialogView';
import { PopupSheetView } from '#/views/popup/PopupSheetView';
import { appNavigator } from './appNavigator';
import { PageFrame } from './PageFrame';
import type { OpenPopup, Popups } from './popups';

/** All dialogs and sheets on the screen. */
export function PopupsView({ popups }: { readonly popups: Popups }) {
  const drawn = useObservable(popups.drawn, (all) => all);
  const open = useObservable(popups.open, (all) => all);
  return drawn.map((popup) => (
    <PopupView key={popup.id} popup={popup} popups={popups} isOpen={open.includes(popup)} />
  ));
}

interface PopupViewProps {
  readonly popup: OpenPopup;
  readonly popups: Popups;
  readonly isOpen: boolean;
}

function PopupView({ popup, popups, isOpen }: PopupViewProps) {
  const { info, form, options } = popup;
  const close = () => popups.close(popup);
  if (form === 'dialog') {
    return (
      <PopupDialogView
        {...dialogFor(info)}
        isOpen={isOpen}
        dismissible={options.dismissible}
        onClose={close}
        onClosed={() => popups.gone(popup)}
      />
    );
  }
  return (
    <BottomSheet isOpen={isOpen} onClosed={() => popups.gone(popup)} {...options}>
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
            color: info.mainButtonColor,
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
