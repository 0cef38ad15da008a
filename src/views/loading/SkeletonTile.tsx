import styles from './SkeletonTile.module.css';

/** The height of a bar in pixels, or a circle of 40 pixels. */
type SkeletonShape = number | 'circle';

/** The rows of each placeholder from top to bottom. Shapes of the same row are side by side. */
const SKELETON_SHAPES = {
  bars: [[20], [30]],
  avatarAndThreeBars: [['circle', 30], [60], [60]],
  avatarAndTwoBars: [['circle', 30], [60]],
  avatarAndTwoThinBars: [['circle', 20], [20]],
  avatarAndLine: [['circle', 40]],
  block: [[60]],
} satisfies Record<string, readonly (readonly SkeletonShape[])[]>;

export type SkeletonKind = keyof typeof SKELETON_SHAPES;

export function SkeletonTile({ kind }: { readonly kind: SkeletonKind }) {
  return (
    <div className={styles.tile}>
      {SKELETON_SHAPES[kind].map((row, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the shapes never change
        <div key={index} className={styles.row}>
          {row.map((shape) =>
            shape === 'circle' ? (
              <span key={shape} className={styles.circle} />
            ) : (
              <span key={shape} className={styles.bar} style={{ height: `${shape}px` }} />
            ),
          )}
        </div>
      ))}
    </div>
  );
}
