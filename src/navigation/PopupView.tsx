import { useState } from 'react';
import { BottomSheet } from '#/views/popup/BottomSheet';
import { PopupDialogView } from '#/views/popup/PopupDialogView';
import { dialogContent } from './dialogContent';
import { PageFrame } from './pages/PageFrame';
import type { PopupEntry, Popups } from './popups';
import { restorePreviousFocus } from './restoreFocus';
import { SheetContent } from './SheetContent';

interface PopupViewProps {
  readonly popup: PopupEntry;
  readonly popups: Popups;
  readonly isOpen: boolean;
  readonly isCovered: boolean;
}

/** A dialog or a sheet, until it has moved out of sight. */
export function PopupView({ popup, popups, isOpen, isCovered }: PopupViewProps) {
  const { info, form, options } = popup;
  const [close] = useState(() => (response?: unknown) => popup.close(response));
  // The toolkit still moves a popup's elements when it says that it has closed.
  const gone = () =>
    setTimeout(() => {
      popups.handleClosed(popup);
      if (!isCovered) restorePreviousFocus();
    });
  if (form === 'dialog') {
    return (
      <PopupDialogView
        {...dialogContent(info)}
        isOpen={isOpen}
        isCovered={isCovered}
        dismissible={options.dismissible}
        onClose={close}
        onClosed={gone}
      />
    );
  }
  return (
    <BottomSheet
      isOpen={isOpen}
      isCovered={isCovered}
      confirmLeaving={() => popup.confirmLeaving(false)}
      onClose={close}
      onClosed={gone}
      {...options}
    >
      <PageFrame entry={popup}>
        <SheetContent popup={popup} close={close} />
      </PageFrame>
    </BottomSheet>
  );
}
