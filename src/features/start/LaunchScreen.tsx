/*
 * Draws the logo and the partner's name until start-up is done and the remaining launch time has
 * passed. Hiding needs both conditions, so the picture returns at once if start-up begins again.
 */
import { useEffect, useState } from 'react';
import { text } from '#/messages/text';
import { AppLogo } from '#/views/art/AppLogo';
import styles from './LaunchScreen.module.css';
import { remainingLaunchTime } from './launchScreenTime';

const PARTNER_NAME = 'Pelto';

/** Covers the app while it starts, and stays on top of the first page for a moment. */
export function LaunchScreen({ isOver: isStartUpDone }: { readonly isOver: boolean }) {
  const [isHidden, setHidden] = useState(false);
  useEffect(() => {
    // Resets the flag for the next end of start-up. Otherwise the picture would then vanish
    // without waiting.
    if (!isStartUpDone) return setHidden(false);
    const timer = setTimeout(() => setHidden(true), remainingLaunchTime());
    // Keeps an old timer from hiding the picture after start-up has begun again.
    return () => clearTimeout(timer);
  }, [isStartUpDone]);

  return (
    <div
      className={isStartUpDone ? styles.above : styles.picture}
      hidden={isStartUpDone && isHidden}
    >
      <AppLogo size={64} />
      <p className={styles.partner}>
        {text('powered_by')} <strong>{PARTNER_NAME}</strong>
      </p>
    </div>
  );
}
