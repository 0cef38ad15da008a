import styles from './FestiveGround.module.css';
import { occasionOf } from './occasions';

interface FestiveGroundProps {
  readonly postType: string;
  /** No people are shown before it. */
  readonly isAlone: boolean;
}

/** Stands behind the people until the picture of the day is here, or for good without one. */
export function FestiveGround({ postType, isAlone }: FestiveGroundProps) {
  const { Drawing } = occasionOf(postType);
  return (
    <div className={isAlone ? styles.lonelyGround : styles.ground}>
      <Drawing />
    </div>
  );
}
