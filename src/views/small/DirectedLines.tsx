import type { ReactNode } from 'react';
import { linesByDirection } from '#/core/format/linesByDirection';
import styles from './DirectedLines.module.css';

/**
 * The lines of a paragraph with `dir="auto"`, each in the direction of its language. The paragraph itself has
 * that of the first one.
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

/** The same for a text without links or mentions. */
export const DirectedText = ({ children }: { readonly children: string }) => (
  <DirectedLines lines={linesByDirection(children)} />
);
