import { text } from '#/messages/text';
import styles from './AppLogo.module.css';

/** The logo: a person with open arms, which is also the first letter of the app's name. */
export function AppSymbol({ size = 45 }: { readonly size?: number }) {
  const side = `${size}px`;
  return (
    <svg
      className={styles.mark}
      style={{ width: side, height: side }}
      viewBox="0 0 48 48"
      aria-hidden="true"
    >
      <circle className={styles.head} cx="24" cy="9" r="6" />
      <path className={styles.body} d="M6.5 16.5c4.5 5.5 10.5 8 17.5 8s13-2.5 17.5-8M24 25v17.5" />
    </svg>
  );
}

export function AppLogo({ size }: { readonly size?: number }) {
  return (
    <span className={styles.logo}>
      <AppSymbol size={size} />
      <span className={styles.name}>{text('app_name')}</span>
    </span>
  );
}
