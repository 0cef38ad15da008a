import type { ReactNode } from 'react';
import { linesByDirection } from '#/core/format/linesByDirection';
import styles from './DirectedLines.module.css';

/**
 * Renders each line of a paragraph in the direction of its language. The paragraph needs
 * `dir="auto"`, which applies to its first line.
 */
export function DirectedLines({ lines }: { readonly lines: readonly ReactNode[] }) {
  const [first, ...others] = lines;
  return (
    <>
      {first}
      {others.map((line, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines have no ids
        <span key={index} className={styles.line} dir="auto">
          {line}
        </span>
      ))}
    </>
  );
}

/** Works like `DirectedLines`, but for text without links or mentions. */
export const DirectedText = ({ children }: { readonly children: string }) => (
  <DirectedLines lines={linesByDirection(children)} />
);
