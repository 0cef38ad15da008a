import { useEffect, useState } from 'react';
import { text } from '#/messages/text';
import { AppLogo } from '#/views/art/AppLogo';
import styles from './LaunchScreen.module.css';
import { remainingLaunchTime } from './launchScreenTime';

const PARTNER_NAME = 'Pelto';

/** Shows while the app finds out where to go, and then above its first page for a moment. */
export function LaunchScreen({ isOver: isStartUpDone }: { readonly isOver: boolean }) {
  const [isGone, setGone] = useState(false);
  useEffect(() => {
    if (!isStartUpDone) return setGone(false);
    const leaving = setTimeout(() => setGone(true), remainingLaunchTime());
    return () => clearTimeout(leaving);
  }, [isStartUpDone]);

  return (
    <div className={isStartUpDone ? styles.above : styles.picture} hidden={isStartUpDone && isGone}>
      <AppLogo size={64} />
      <p className={styles.partner}>
        {text('powered_by')} <strong>{PARTNER_NAME}</strong>
      </p>
    </div>
  );
}
