import type { AppPopupInfo } from '#/models/navigation';
import { PopupSheetView } from '#/views/popup/PopupSheetView';

interface SheetContentProps {
  readonly info: AppPopupInfo;
  readonly onClose: () => void;
}

export function SheetContent({ info, onClose }: SheetContentProps) {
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
