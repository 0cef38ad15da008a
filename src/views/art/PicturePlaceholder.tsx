import styles from './placeholders.module.css';

/** Replaces a picture that is loading or can't be loaded. Fills its container. */
export function PicturePlaceholder() {
  return (
    <svg
      className={styles.picture}
      viewBox="0 0 160 100"
      preserveAspectRatio="xMidYMid slice"
      aria-hidden="true"
    >
      <path className={styles.back} d="M0 0h160v100H0z" />
      <circle className={styles.figure} cx="58" cy="38" r="7" />
      <path className={styles.figure} d="m44 70 18-18 10 10 18-22 26 30H44Z" />
    </svg>
  );
}
