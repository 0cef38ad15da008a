import { IonToast } from '@ionic/react';
import { useEffect, useEffectEvent, useState } from 'react';
import styles from './SnackBar.module.css';

interface SnackBarProps {
  readonly kind: 'error' | 'success' | 'neutral' | 'toast';
  readonly message: string;
  readonly milliseconds?: number;
  /** What it waits for: above the bar of a page that is leaving it would hang in the air. */
  readonly after?: Promise<unknown>;
  readonly onClosed: () => void;
}

/**
 * A short message that hovers over the lower edge. Give each message a `key` of its own: a new one
 * then replaces the old one at once, instead of waiting behind it.
 */
export function SnackBar(props: SnackBarProps) {
  const { kind, message, milliseconds = 1000, after, onClosed } = props;
  const [place, setPlace] = useState<{ readonly bar?: HTMLElement }>();
  const open = useEffectEvent(async () => {
    await after;
    setPlace({ bar: shownBottomBar() });
  });
  useEffect(() => void open(), []);
  return (
    <IonToast
      isOpen={place !== undefined}
      positionAnchor={place?.bar}
      message={message}
      duration={milliseconds}
      swipeGesture="vertical"
      cssClass={[styles.bar ?? '', styles[kind] ?? '']}
      // The toolkit puts the element back first: removed before that, it takes the page along.
      onDidDismiss={() => setTimeout(onClosed)}
    />
  );
}

/** A message stands above it, so that one can go on writing or choose another tab. */
function shownBottomBar(): HTMLElement | undefined {
  const bars = document.querySelectorAll<HTMLElement>('ion-footer, nav');
  return [...bars].findLast((bar) => bar.getBoundingClientRect().bottom >= innerHeight - 1);
}
