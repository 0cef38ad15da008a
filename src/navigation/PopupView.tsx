import { useState } from 'react';
import { BottomSheet } from '#/views/popup/BottomSheet';
import { PopupDialogView } from '#/views/popup/PopupDialogView';
import { dialogFor } from './dialogFor';
import { returnFocus } from './keepFocus';
import { PageFrame } from './pages/PageFrame';
import type { OpenPopup, Popups } from './popups';
import { SheetContent } from './SheetContent';

interface PopupViewProps {
  readonly popup: OpenPopup;
  readonly popups: Popups;
  readonly isOpen: boolean;
  readonly isCovered: boolean;
}

/** A dialog or a sheet, until it has moved out of sight. */
export function PopupView({ popup, popups, isOpen, isCovered }: PopupViewProps) {
  const { info, form, options } = popup;
  const [close] = useState(() => (answer?: unknown) => popup.close(answer));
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
      mayLeave={() => popup.mayLeave(false)}
      onClose={close}
      onClosed={gone}
      {...options}
    >
      <PageFrame place={popup}>
        <SheetContent popup={popup} close={close} />
      </PageFrame>
    </BottomSheet>
  );
}
