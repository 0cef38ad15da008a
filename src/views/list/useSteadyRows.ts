import { useRef, useState } from 'react';

/** Milliseconds without a tap after which removed rows disappear. Many users read a row for two seconds first. */
const TAP_PAUSE_MS = 4000;
/** Milliseconds after a tap until a refetch may move the rows, if none was removed. */
const RESPONSE_MS = 1500;

type GetId<T> = (item: T) => unknown;

interface SteadyRows<T> {
  /** The items, and the removed ones that still have a row. */
  readonly rows: readonly T[];
  /** Whether the rows must keep their places, because the user is tapping them. */
  readonly areTapped: () => boolean;
  readonly handleTap: () => void;
}

/**
 * Keeps the rows of removed items until the user stops tapping the list. Otherwise, the rows below would move
 * up, and the next tap would hit the wrong one.
 */
export function useSteadyRows<T>(items: readonly T[], idOf: GetId<T>): SteadyRows<T> {
  const pauseTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  const lastTapAt = useRef(Number.NEGATIVE_INFINITY);
  const [current, setCurrent] = useState({ items, rows: items });
  if (current.items !== items) {
    const isPaused = pauseTimer.current === undefined;
    setCurrent({ items, rows: isPaused ? items : addRemovedRows(items, current.rows, idOf) });
  }
  const areTapped = () =>
    current.rows !== current.items || performance.now() - lastTapAt.current < RESPONSE_MS;

  const dropRemovedRows = () => {
    pauseTimer.current = undefined;
    setCurrent((latest) =>
      latest.rows === latest.items ? latest : { ...latest, rows: latest.items },
    );
  };
  const handleTap = () => {
    lastTapAt.current = performance.now();
    clearTimeout(pauseTimer.current);
    pauseTimer.current = setTimeout(dropRemovedRows, TAP_PAUSE_MS);
  };
  return { rows: current.rows, areTapped, handleTap };
}

/** Adds the removed rows to the items, each after the row that it followed. */
function addRemovedRows<T>(items: readonly T[], rows: readonly T[], idOf: GetId<T>): readonly T[] {
  const ids = new Set(items.map(idOf));
  const isRemoved = (row: T) => !ids.has(idOf(row));
  if (!rows.some(isRemoved)) return items;
  const allRows = [...items];
  rows.forEach((row, index) => {
    if (!isRemoved(row)) return;
    const previousId = index > 0 && idOf(rows[index - 1] as T);
    allRows.splice(allRows.findIndex((other) => idOf(other) === previousId) + 1, 0, row);
  });
  return allRows;
}
