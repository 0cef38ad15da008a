import type { UIEvent } from 'react';

/** Returns the index of the page that covers most of a horizontal scroll container. */
export const visiblePageIndex = ({ currentTarget: { scrollLeft, clientWidth } }: UIEvent) =>
  // `scrollLeft` is negative in right-to-left languages.
  Math.round(Math.abs(scrollLeft) / clientWidth);
