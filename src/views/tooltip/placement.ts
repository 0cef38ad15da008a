interface Size {
  readonly width: number;
  readonly height: number;
}

interface Box extends Size {
  readonly left: number;
  readonly top: number;
}

const MARGIN = 20;

/** Pixels between the target and the tooltip, for the arrow. */
const GAP = 16;

export interface Placement {
  readonly side: 'below' | 'above';
  readonly left: number;
  readonly top: number;
  readonly maxHeight: number;
}

/** Places a tooltip below its target, or above if it only fits there. Centers it if possible. */
export function placeTooltip(target: Box, bubble: Size, screen: Size): Placement {
  const bottom = target.top + target.height;
  const roomBelow = screen.height - bottom - GAP - MARGIN;
  const roomAbove = target.top - GAP - MARGIN;
  const isBelow = roomBelow >= bubble.height || roomAbove < bubble.height;
  const height = Math.min(bubble.height, Math.max(0, isBelow ? roomBelow : roomAbove));
  const centre = target.left + target.width / 2;
  const lastLeft = screen.width - MARGIN - bubble.width;
  return {
    side: isBelow ? 'below' : 'above',
    left: Math.max(MARGIN, Math.min(centre - bubble.width / 2, lastLeft)),
    top: isBelow ? bottom + GAP : target.top - GAP - height,
    maxHeight: isBelow ? roomBelow : roomAbove,
  };
}
