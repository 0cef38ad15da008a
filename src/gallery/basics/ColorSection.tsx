/*
 * Draws a labeled swatch for each named theme color.
 */
import { GallerySection } from '../GallerySection';
import styles from './basics.module.css';

/**
 * Each name without its leading dashes: 'sun' is painted with `var(--sun)`. A name the theme
 * doesn't define leaves its swatch transparent.
 */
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

export function ColorSection() {
  return (
    <GallerySection name="Colors">
      {COLORS.map((name) => (
        <figure key={name} className={styles.color}>
          <span style={{ background: `var(--${name})` }} />
          <figcaption>{name}</figcaption>
        </figure>
      ))}
    </GallerySection>
  );
}
