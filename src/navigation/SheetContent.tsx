import { PopupSheetView } from '#/views/popup/PopupSheetView';
import { RouteView } from './pages/RouteView';
import type { OpenPopup } from './popups';

interface SheetContentProps {
  readonly popup: OpenPopup;
  readonly close: () => boolean;
}

export function SheetContent({ popup, close }: SheetContentProps) {
  const { info, route } = popup;
  switch (info.variant) {
    case 'alert':
      return <PopupSheetView kind="alert" onClose={close} {...info} />;
    case 'networkErrorBottomSheet':
      return (
        <PopupSheetView
          kind="noInternet"
          onClose={close}
          title={info.title}
          message={info.message}
          mainButtonTitle={info.retryTitle}
          onPositivePressed={info.onRetryPressed}
          sendAgainTitle={info.sendAgainTitle}
          onSendAgain={info.onSendAgainPressed}
        />
      );
    case 'commonBottomDetailsSheet':
      return (
        <PopupSheetView
          kind="content"
          onClose={close}
          title={info.title}
          showTopBar={info.isTopBarShowing}
        >
          {route ? <RouteView route={route} close={close} /> : info.childWidget}
        </PopupSheetView>
      );
    default:
      throw new TypeError(`${info.variant} is a dialog`);
  }
}
