/*
 * Renders the same buttons twice, at rest and as if pressed, followed by buttons that are loading.
 * The pressed look comes from a ref callback that marks the finished DOM elements, since no
 * pointer is holding them down. One loading button reacts to a click, the others stay in that
 * state.
 */
import { IonButton } from '@ionic/react';
import { heartOutline, trashOutline } from 'ionicons/icons';
import { useState } from 'react';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { LoadingButton } from '#/views/input/LoadingButton';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { GallerySection } from '../GallerySection';
import sectionStyles from '../GallerySection.module.css';
import styles from './basics.module.css';

const doNothing = () => {};

/** Shows buttons in their normal and pressed states. */
export function TouchSection() {
  // The second argument of `map` is the index, used as a flag: 0 for 'Normal' is falsy, 1 for
  // 'Pressed' is truthy.
  return (
    <>
      {['Normal', 'Pressed'].map((name, isPressed) => (
        <GallerySection key={name} name={name}>
          <div ref={isPressed ? showAsPressed : undefined} className={styles.buttons}>
            <IonButton>{text('publish')}</IonButton>
            <IonButton fill="outline">{text('cancel')}</IonButton>
            <IonButton fill="clear">{text('close')}</IonButton>
            <button type="button" className={styles.icon} aria-label={text('like')}>
              <Icon icon={heartOutline} />
            </button>
            <AvatarImageView name="Maya Lindqvist" onPress={doNothing} />
            <SheetOptionRow
              icon={<Icon icon={trashOutline} />}
              label={text('delete')}
              onPress={doNothing}
            />
          </div>
        </GallerySection>
      ))}
      <GallerySection name="Loading">
        <SendButtonExample />
        <LoadingButton isLoading>{text('publish')}</LoadingButton>
        <LoadingButton isLoading fill="outline">
          {text('cancel')}
        </LoadingButton>
        <LoadingButton isLoading expand="block" color="danger" className={sectionStyles.wide}>
          {text('delete')}
        </LoadingButton>
      </GallerySection>
    </>
  );
}

/**
 * React calls this with the row once its children are in the DOM, and with null when the row goes
 * away, when the loop runs over an empty list. Being defined outside the component, it stays the
 * same function and isn't called again on each render.
 */
function showAsPressed(row: HTMLElement | null): void {
  for (const element of row?.querySelectorAll<HTMLElement>('button, ion-button') ?? []) {
    // Sets `data-pressed`. The last child of its parent gets 'wide', others get 'small', such as
    // the publish button, which has siblings after it.
    element.dataset.pressed = element.matches(':last-child') ? 'wide' : 'small';
  }
}

function SendButtonExample() {
  const [isSending, setSending] = useState(false);
  const send = () => {
    setSending(true);
    // Stands in for a request: the button shows its loading state for two seconds.
    setTimeout(() => setSending(false), 2000);
  };
  return (
    <LoadingButton isLoading={isSending} onClick={send}>
      {text('send')}
    </LoadingButton>
  );
}
