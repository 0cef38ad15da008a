import styles from './DashedLine.module.css';

const LEAST_GAP = 3;

interface DashedLineProps {
  readonly color: string;
  readonly length: number;
  readonly dashLength: number;
}

/** A vertical line of dashes that begins and ends with a whole one. */
export function DashedLine({ color, length, dashLength }: DashedLineProps) {
  const dashes = Math.round((length + LEAST_GAP) / (dashLength + LEAST_GAP));
  return (
    <span className={styles.line} style={{ height: `${length}px` }}>
      {Array.from({ length: dashes }, (_, place) => (
        <span
          // biome-ignore lint/suspicious/noArrayIndexKey: all dashes are the same
          key={place}
          style={{ height: `${dashLength}px`, background: color }}
        />
      ))}
    </span>
  );
}
