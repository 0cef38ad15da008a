import { ConfirmationSheet, ContentSheet, RetrySheet } from '#/views/popup/PopupSheets';
import { RouteView } from './pages/RouteView';
import type { PopupEntry } from './popups';

interface SheetContentProps {
  readonly popup: PopupEntry;
  readonly close: () => boolean;
}

export function SheetContent({ popup, close }: SheetContentProps) {
  const { info, route } = popup;
  switch (info.variant) {
    case 'alert':
      return <ConfirmationSheet {...info} onClose={close} />;
    case 'networkErrorBottomSheet':
      return <RetrySheet {...info} onClose={close} />;
    case 'commonBottomDetailsSheet':
      return (
        <ContentSheet title={info.title} hasDragHandle={info.isTopBarShowing}>
          {route ? <RouteView route={route} close={close} /> : info.childWidget}
        </ContentSheet>
      );
    default:
      throw new TypeError(`${info.variant} is a dialog`);
  }
}
