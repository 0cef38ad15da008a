import { text } from '#/messages/text';
import { AppLogo } from '#/views/art/AppLogo';
import styles from './LaunchPicture.module.css';

const partner = 'Pelto';

/** The first thing that shows, before the app knows anything, until its first page covers it. */
export function LaunchPicture({ isOver = false }: { readonly isOver?: boolean }) {
  return (
    <div className={isOver ? styles.over : styles.picture}>
      <AppLogo size={64} />
      <p className={styles.partner}>
        {text('powered_by')} <strong>{partner}</strong>
      </p>
    </div>
  );
}
