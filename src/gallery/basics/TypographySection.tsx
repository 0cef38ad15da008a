/*
 * Documents the text styles and the spacing steps of the theme as two definition lists. Each entry
 * pairs the bare numbers with a sample drawn from the matching CSS variable, so a change to the
 * theme shows up here without an edit.
 */
import { GallerySection } from '../GallerySection';
import styles from './basics.module.css';

/** The weight, the size and the purpose of each font. */
const TEXT_STYLES = [
  ['700', 28, 'Welcome, Maya'],
  ['700', 22, 'A page that begins with a greeting'],
  ['600', 18, 'The title of a page or a sheet'],
  ['600', 16, 'A heading within a page'],
  [
    '400',
    16,
    'What people write: thank you for staying late, and for the cake nobody had asked for.',
  ],
  ['600', 15, 'A name, a button'],
  ['500', 15, 'A row that opens something'],
  ['400', 14, 'An explanation of the text above'],
  ['400', 13, '2 hours ago in Everyone'],
  ['500', 12, 'A tab, a badge'],
] as const;

/**
 * Each size must have a variable of that number: 12 is drawn as a bar as wide as
 * `var(--space-12)`. Sizes are the React keys, so none may repeat.
 */
const SPACES = [
  [4, 'within an element'],
  [8, 'within an element'],
  [12, 'between the parts of an element'],
  [16, 'to the edge of the screen'],
  [20, 'between elements'],
  [24, 'between sections'],
  [32, 'around a single element'],
  [48, 'around a single element'],
] as const;

/**
 * Text styles are keyed by their sample because sizes repeat, as 16 does for a heading and for
 * body text. The first entry becomes the font `700 var(--text-28)`.
 */
export function TypographySection() {
  return (
    <>
      <GallerySection name="Text">
        <dl className={styles.type}>
          {TEXT_STYLES.map(([weight, size, sample]) => (
            <div key={sample}>
              <dt>
                {size} · {weight}
              </dt>
              <dd style={{ font: `${weight} var(--text-${size})` }}>{sample}</dd>
            </div>
          ))}
        </dl>
      </GallerySection>
      <GallerySection name="Spacing">
        <dl className={styles.type}>
          {SPACES.map(([size, purpose]) => (
            <div key={size}>
              <dt>{size}</dt>
              <dd>
                <span className={styles.space} style={{ width: `var(--space-${size})` }} />
                {purpose}
              </dd>
            </div>
          ))}
        </dl>
      </GallerySection>
    </>
  );
}
