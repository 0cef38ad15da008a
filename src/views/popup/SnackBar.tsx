import { IonToast } from '@ionic/react';
import styles from './SnackBar.module.css';

interface SnackBarProps {
  readonly kind: 'error' | 'success' | 'neutral' | 'toast';
  readonly message: string;
  readonly milliseconds?: number;
  readonly onClosed: () => void;
}

/**
 * A short message that hovers over the lower edge. Give each message a `key` of its own: a new one
 * then replaces the old one at once, instead of waiting behind it.
 */
export function SnackBar({ kind, message, milliseconds = 1000, onClosed }: SnackBarProps) {
  return (
    <IonToast
      isOpen
      message={message}
      duration={milliseconds}
      swipeGesture="vertical"
      cssClass={[styles.bar ?? '', styles[kind] ?? '']}
      // The toolkit puts the element back first: removed before that, it takes the page along.
      onDidDismiss={() => setTimeout(onClosed)}
    />
  );
}
