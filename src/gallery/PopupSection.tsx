/*
 * Opens each kind of popup from a button: bottom sheets, a dialog and snack bars. The sheets share
 * one `BottomSheet`, whose content is looked up in `SHEETS` by the label of the pressed button and
 * given the function that closes it. The dialog and the snack bar have their own state, so they
 * open independently of the sheet.
 */
import { IonButton } from '@ionic/react';
import { type ReactNode, useState } from 'react';
import { text } from '#/messages/text';
import { LabeledTextField } from '#/views/input/LabeledTextField';
import { ActionNotAvailableView } from '#/views/popup/ActionNotAvailableView';
import { BottomSheet } from '#/views/popup/BottomSheet';
import { PopupDialogView } from '#/views/popup/PopupDialogView';
import { ConfirmationSheet, ContentSheet, RetrySheet } from '#/views/popup/PopupSheets';
import { SnackBar } from '#/views/popup/SnackBar';
import { GallerySection } from './GallerySection';

/**
 * Each kind is the label of its button, the React key and the `kind` passed to the snack bar.
 */
const SNACK_BARS = ['error', 'success', 'neutral', 'toast'] as const;

/** The content of each sheet, by the label of its button. */
const SHEETS: Record<string, (close: () => void) => ReactNode> = {
  'Alert sheet': (close) => (
    <ConfirmationSheet
      title={text('delete_post')}
      message="Your colleagues will no longer see this post, its comments and claps."
      mainButtonTitle={text('delete')}
      secondButtonTitle={text('cancel')}
      onClose={close}
    />
  ),
  'Content sheet': () => (
    <ContentSheet title={text('select_budget')}>
      <div style={{ padding: 16 }}>
        <LabeledTextField value="" label="Reason" keyboard="multiline" />
      </div>
    </ContentSheet>
  ),
  'Long sheet': () => (
    <ContentSheet title="Nominees">
      {Array.from({ length: 40 }, (_, row) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the rows are never reordered
        <p key={row} style={{ padding: 16 }}>
          Row {row + 1}
        </p>
      ))}
    </ContentSheet>
  ),
  'No internet': (close) => <RetrySheet message={text('no_internet_message')} onClose={close} />,
  'Not available': (close) => (
    <ContentSheet>
      <ActionNotAvailableView onClose={close} />
    </ContentSheet>
  ),
};

export function PopupSection() {
  // Holds a key of `SHEETS`, and is undefined until the first press, when the sheet has no
  // content.
  const [sheet, setSheet] = useState<string>();
  // Kept apart from `sheet` so that closing leaves the content in place. If closing cleared the
  // name instead, the sheet would turn empty while it still slides away.
  const [isOpen, setIsOpen] = useState(false);
  const [hasDialog, setHasDialog] = useState(false);
  // A snack bar is mounted while this is set, and `onClosed` unmounts it by clearing the value.
  // Since the kind is also its key, going from 'error' to 'success' mounts a fresh snack bar.
  // Pressing the button of the kind already shown changes nothing.
  const [snackBar, setSnackBar] = useState<(typeof SNACK_BARS)[number]>();
  const close = () => setIsOpen(false);
  return (
    <GallerySection name="Popups">
      {Object.keys(SHEETS).map((name) => (
        <IonButton
          key={name}
          fill="outline"
          onClick={() => {
            // React batches both updates into one render, so the sheet opens with the new content
            // and not with that of the previous press.
            setSheet(name);
            setIsOpen(true);
          }}
        >
          {name}
        </IonButton>
      ))}
      <IonButton fill="outline" onClick={() => setHasDialog(true)}>
        Dialog
      </IonButton>
      {SNACK_BARS.map((kind) => (
        <IonButton key={kind} fill="clear" onClick={() => setSnackBar(kind)}>
          {kind}
        </IonButton>
      ))}
      <BottomSheet isOpen={isOpen} onClose={close}>
        {sheet && SHEETS[sheet]?.(close)}
      </BottomSheet>
      <PopupDialogView
        isOpen={hasDialog}
        title="Leave this group?"
        message="You will no longer see its posts on your home page."
        onClose={() => setHasDialog(false)}
        actions={[{ label: text('cancel') }, { label: 'Leave', color: 'var(--accent)' }]}
      />
      {snackBar && (
        <SnackBar
          key={snackBar}
          kind={snackBar}
          message={text('something_went_wrong')}
          onClosed={() => setSnackBar(undefined)}
        />
      )}
    </GallerySection>
  );
}
