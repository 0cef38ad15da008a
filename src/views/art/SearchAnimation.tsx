import { Magnifier } from './Magnifier';
import styles from './SearchAnimation.module.css';

/** Looks around while a search runs or hasn't found anything. */
export function SearchAnimation() {
  return (
    <div className={styles.search}>
      <Magnifier />
    </div>
  );
}
