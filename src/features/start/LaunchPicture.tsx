import { useEffect, useState } from 'react';
import { text } from '#/messages/text';
import { AppLogo } from '#/views/art/AppLogo';
import { farewellLeft } from './farewell';
import styles from './LaunchPicture.module.css';

const partner = 'Pelto';

/** Shows while the app finds out where to go, and then above its first page for a moment. */
export function LaunchPicture({ isOver }: { readonly isOver: boolean }) {
  const [isGone, setGone] = useState(false);
  useEffect(() => {
    if (!isOver) return setGone(false);
    const leaving = setTimeout(() => setGone(true), farewellLeft());
    return () => clearTimeout(leaving);
  }, [isOver]);

  return (
    <div className={isOver ? styles.above : styles.picture} hidden={isOver && isGone}>
      <AppLogo size={64} />
      <p className={styles.partner}>
        {text('powered_by')} <strong>{partner}</strong>
      </p>
    </div>
  );
}
