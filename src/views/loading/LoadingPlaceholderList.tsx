import styles from './LoadingPlaceholderList.module.css';
import { ShimmerPlaceholder } from './ShimmerPlaceholder';
import { type SkeletonKind, SkeletonTile } from './SkeletonTile';

interface LoadingPlaceholderListProps {
  readonly tile?: SkeletonKind;
  /** Most lists show 20; quick links, important alerts and groups to forward to show 5. */
  readonly count?: number;
}

/** Stands for a list while its first page loads. */
export function LoadingPlaceholderList({ tile = 'bars', count = 20 }: LoadingPlaceholderListProps) {
  return (
    <ShimmerPlaceholder>
      <div className={styles.list}>
        {Array.from({ length: count }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: all tiles are the same
          <SkeletonTile key={index} kind={tile} />
        ))}
      </div>
    </ShimmerPlaceholder>
  );
}
