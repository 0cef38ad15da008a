import AppTextStyles from '#/views/theme/AppTextStyles.module.css';
import { Shelf } from './Shelf';
import styles from './Shelf.module.css';

const COLORS = [
  'canvas',
  'surface',
  'raised',
  'tinted',
  'muted',
  'inverse',
  'hairline',
  'outline',
  'ink',
  'ink-soft',
  'ink-faint',
  'accent',
  'accent-text',
  'sun',
  'coral',
  'pinned',
  'danger',
  'success',
  'success-text',
];

export function TextShelf() {
  return (
    <>
      <Shelf name="Colours">
        {COLORS.map((name) => (
          <figure key={name} style={{ margin: 0, width: 72, font: '400 var(--text-11)' }}>
            <div
              style={{
                height: 40,
                borderRadius: 8,
                background: `var(--${name})`,
                border: '1px solid var(--hairline)',
              }}
            />
            {name}
          </figure>
        ))}
      </Shelf>
      <Shelf name="Text styles">
        {Object.entries(AppTextStyles).map(([name, className]) => (
          <p
            key={name}
            className={`${className} ${styles.wide}`}
            style={name.endsWith('White') ? { background: '#246ef6' } : undefined}
          >
            {name}
          </p>
        ))}
      </Shelf>
    </>
  );
}
