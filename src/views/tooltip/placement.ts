interface Size {
  readonly width: number;
  readonly height: number;
}

interface Box extends Size {
  readonly left: number;
  readonly top: number;
}

/** Room that stays free along the edges of the screen. */
const MARGIN = 20;

/** Between target and bubble, where the arrow is. */
const GAP = 16;

export interface Placement {
  readonly side: 'below' | 'above';
  readonly left: number;
  readonly top: number;
  readonly maxHeight: number;
}

/** Below the target if there is room, or if there is none above either; centred as far as it fits. */
export function placeTooltip(target: Box, bubble: Size, screen: Size): Placement {
  const bottom = target.top + target.height;
  const roomBelow = screen.height - bottom - GAP - MARGIN;
  const roomAbove = target.top - GAP - MARGIN;
  const below = roomBelow >= bubble.height || roomAbove < bubble.height;
  const height = Math.min(bubble.height, Math.max(0, below ? roomBelow : roomAbove));
  const centre = target.left + target.width / 2;
  const lastLeft = screen.width - MARGIN - bubble.width;
  return {
    side: below ? 'below' : 'above',
    left: Math.max(MARGIN, Math.min(centre - bubble.width / 2, lastLeft)),
    top: below ? bottom + GAP : target.top - GAP - height,
    maxHeight: below ? roomBelow : roomAbove,
  };
}
