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

/** Renders a dialog or sheet until its closing transition has finished. */
export function PopupView({ popup, popups, isOpen, isCovered }: PopupViewProps) {
  const { info, form, options } = popup;
  const [close] = useState(() => (response?: unknown) => popup.close(response));
  // Ionic reports that a popup has closed while it is still moving its elements.
  const handleClosed = () =>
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
        onClosed={handleClosed}
      />
    );
  }
  return (
    <BottomSheet
      isOpen={isOpen}
      isCovered={isCovered}
      confirmLeaving={() => popup.confirmLeaving(false)}
      onClose={close}
      onClosed={handleClosed}
      {...options}
    >
      <PageFrame entry={popup}>
        <SheetContent popup={popup} close={close} />
      </PageFrame>
    </BottomSheet>
  );
}
