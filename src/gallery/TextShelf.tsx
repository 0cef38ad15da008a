/*
 * Shows the theme as samples: a swatch for each color and a line of text for each font size. Both
 * arrays hold the ends of CSS variable names, so 'ink' is drawn with `var(--ink)`.
 */
import { text } from '#/messages/text';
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

/**
 * 28 becomes `500 var(--text-28)`. The `font` shorthand needs a size and a family, so the variable
 * has to supply both, and the weight is put in front.
 */
const SIZES = [10, 11, 12, 14, 15, 16, 18, 22, 28];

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
      <Shelf name="Type">
        {SIZES.map((size) => (
          <p key={size} className={styles.wide} style={{ font: `500 var(--text-${size})` }}>
            {text('app_name')} {size}
          </p>
        ))}
      </Shelf>
    </>
  );
}
