/*
 * Places one row of buttons at rest above the same row held in its pressed look, then a shelf of
 * buttons that are busy. `keepPressed` writes the pressed state straight to the DOM of the second
 * row, outside React's props. Among the busy buttons, `Sending` starts and ends its work by
 * itself, the rest run without end.
 */
import { IonButton } from '@ionic/react';
import { heartOutline, trashOutline } from 'ionicons/icons';
import { useState } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { WorkButton } from '#/views/input/WorkButton';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { Shelf } from '../Shelf';
import shelf from '../Shelf.module.css';
import styles from './basics.module.css';

const nothing = () => {};

/** Everything shows that it is pressed by itself. To look at it, the second row stays pressed. */
export function TouchShelf() {
  // `isPressed` is the array index, so it is 0 for the first row and 1 for the second, which alone
  // gets the ref.
  return (
    <>
      {['At rest', 'Pressed'].map((name, isPressed) => (
        <Shelf key={name} name={name}>
          <div ref={isPressed ? keepPressed : undefined} className={styles.presses}>
            <IonButton>{text('publish')}</IonButton>
            <IonButton fill="outline">{text('cancel')}</IonButton>
            <IonButton fill="clear">{text('close')}</IonButton>
            <button type="button" className={styles.icon} aria-label={text('like')}>
              <Icon icon={heartOutline} />
            </button>
            <AvatarImageView name="Maya Lindqvist" onPress={nothing} />
            <SheetOptionRow
              icon={<Icon icon={trashOutline} />}
              label={text('delete')}
              onPress={nothing}
            />
          </div>
        </Shelf>
      ))}
      <Shelf name="At work">
        <Sending />
        <WorkButton isRunning>{text('publish')}</WorkButton>
        <WorkButton isRunning fill="outline">
          {text('cancel')}
        </WorkButton>
        <WorkButton isRunning expand="block" color="danger" className={shelf.wide}>
          {text('delete')}
        </WorkButton>
      </Shelf>
    </>
  );
}

/**
 * Runs when the row is attached, by which time its buttons exist, and with null on removal, when
 * `?? []` leaves nothing to loop over. Buttons added to the row later wouldn't be marked.
 */
function keepPressed(row: HTMLElement | null): void {
  for (const each of row?.querySelectorAll<HTMLElement>('button, ion-button') ?? []) {
    // `:last-child` is judged within the button's own parent, so wrapping a button in another
    // element can change its value from 'small' to 'wide'.
    each.dataset.pressed = each.matches(':last-child') ? 'wide' : 'small';
  }
}

function Sending() {
  const [isSending, setSending] = useState(false);
  const send = () => {
    setSending(true);
    // Ends the pretended work after 2000 milliseconds, which brings the button back to rest.
    setTimeout(() => setSending(false), 2000);
  };
  return (
    <WorkButton isRunning={isSending} onClick={send}>
      {text('send')}
    </WorkButton>
  );
}
