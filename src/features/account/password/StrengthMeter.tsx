import { text } from '#/messages/text';
import { getPasswordStrength } from './passwordStrength';
import styles from './StrengthMeter.module.css';

const SEGMENTS = [1, 2, 3, 4, 5];

/** Shows how strong a password is. Weak passwords are allowed, too. */
export function StrengthMeter({ password }: { readonly password: string }) {
  const { level, label } = getPasswordStrength(password);
  return (
    <div className={styles.meter} data-level={level}>
      <div className={styles.segments}>
        {SEGMENTS.map((segment) => (
          <span key={segment} className={segment <= level ? styles.filled : styles.segment} />
        ))}
      </div>
      <p className={styles.label} role="status">
        {label && text(label)}
      </p>
    </div>
  );
}
