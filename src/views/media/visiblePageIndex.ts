import type { UIEvent } from 'react';

/** Which page covers most of a strip that scrolls sideways, counted from 0. */
export const visiblePageIndex = ({ currentTarget: { scrollLeft, clientWidth } }: UIEvent) =>
  // From right to left it scrolls into negative numbers.
  Math.round(Math.abs(scrollLeft) / clientWidth);
