import { type RefObject, useLayoutEffect, useRef } from 'react';

/** Milliseconds that users need to notice that rows have moved. */
const REACTION_TIME_MS = 500;

/** Ignores taps on a list for a moment after a row has disappeared. They would hit the wrong row. */
export function useRemovalDelay<T>(
  list: RefObject<HTMLElement | null>,
  rows: readonly T[],
  idOf: (row: T) => unknown,
): void {
  const previousRows = useRef(rows);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useLayoutEffect(() => {
    if (rows === previousRows.current) return;
    const ids = new Set(rows.map(idOf));
    const hasRemovedRow = previousRows.current.some((row) => !ids.has(idOf(row)));
    previousRows.current = rows;
    const { style } = list.current ?? {};
    if (!hasRemovedRow || !style) return;
    clearTimeout(timer.current);
    style.pointerEvents = 'none';
    timer.current = setTimeout(() => style.removeProperty('pointer-events'), REACTION_TIME_MS);
  });
}
