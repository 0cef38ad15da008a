/*
 * Renders the magnifier inside a styled container, leaving the drawing itself unchanged.
 */
import { Magnifier } from './Magnifier';
import styles from './SearchAnimation.module.css';

export function SearchAnimation() {
  return (
    <div className={styles.search}>
      <Magnifier />
    </div>
  );
}
