/*
 * Draws a button with the translated wish label and leaves the action to its caller.
 */
import { text } from '#/messages/text';
import styles from './WishButton.module.css';

export function WishButton({ onPress }: { readonly onPress: () => void }) {
  return (
    <button type="button" className={styles.button} onClick={onPress}>
      {text('wish')}
    </button>
  );
}
