import styles from './LoadingPlaceholderList.module.css';
import { ShimmerPlaceholder } from './ShimmerPlaceholder';
import { type SkeletonKind, SkeletonTile } from './SkeletonTile';

interface LoadingPlaceholderListProps {
  readonly tile?: SkeletonKind;
  readonly count?: number;
}

export function LoadingPlaceholderList({ tile = 'bars', count = 20 }: LoadingPlaceholderListProps) {
  return (
    <ShimmerPlaceholder>
      <div className={styles.list}>
        {Array.from({ length: count }, (_, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: all placeholders are the same
          <SkeletonTile key={index} kind={tile} />
        ))}
      </div>
    </ShimmerPlaceholder>
  );
}
