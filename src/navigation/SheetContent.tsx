import { ContentSheet, LostSheet, QuestionSheet } from '#/views/popup/PopupSheets';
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
      return <QuestionSheet {...info} onClose={close} />;
    case 'networkErrorBottomSheet':
      return <LostSheet {...info} onClose={close} />;
    case 'commonBottomDetailsSheet':
      return (
        <ContentSheet title={info.title} hasHandle={info.isTopBarShowing}>
          {route ? <RouteView route={route} close={close} /> : info.childWidget}
        </ContentSheet>
      );
    default:
      throw new TypeError(`${info.variant} is a dialog`);
  }
}
