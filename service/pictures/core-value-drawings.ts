/*
 * Holds a drawing and two background colours for core values, and looks them up by id. The
 * drawings are bare SVG elements whose classes get their colours from illustrationStyle, so an
 * image that includes one needs that style too. In the drawing of value-4, arms reach 17.5 units
 * times the size to each side: those of the left person end at 36 + 19.25 = 55.25, and those of
 * the middle one begin at 80 - 25.4 = 54.6, so the hands meet. Changing an x or a size there can
 * pull them apart.
 */
import { personDrawing } from './illustration';

interface CoreValueDrawing {
  /** The background color for light and dark mode. */
  readonly background: readonly [light: string, dark: string];
  readonly drawing: string;
}

/**
 * Starts and ends at the tip, 80 100, and is symmetric around x = 80, the middle of a drawing.
 */
const heart = 'M80 100C50 80 38 66 38 49a21 21 0 0 1 42-7 21 21 0 0 1 42 7c0 17-12 31-42 51Z';

/** The drawings of the core values, by id. */
const coreValueDrawings: Readonly<Record<string, CoreValueDrawing>> = {
  /** Care First: a heart with a plaster. */
  'value-1': {
    background: ['#ffd3c4', '#5b3323'],
    drawing: `<path class="c" d="${heart}"/><path class="l" d="M48 50c0-7 5-11 10-12"/><g transform="rotate(-32 84 68)"><rect class="p" x="60" y="58" width="48" height="20" rx="10"/><path class="l" d="M76 58v20M92 58v20M81 65h.1M87 65h.1M81 71h.1M87 71h.1"/></g>`,
  },
  /** Own It: a flag on the summit. */
  'value-2': {
    background: ['#ffe08f', '#54421a'],
    drawing:
      '<circle class="s" cx="116" cy="38" r="13"/><path class="b" d="M66 102 102 58l38 44Z"/><path class="p" d="M18 102 66 42l46 60Z"/><path class="b" d="M18 102 47 66l9 8 10-9 10 9 8-8 28 36Z"/><path class="c" d="M66 14h28l-8 8 8 8H66Z"/><path class="l" d="M66 42V14"/>',
  },
  /** Stay Curious: an unknown planet. */
  'value-3': {
    background: ['#c3d8ff', '#2c3f66'],
    drawing:
      '<g transform="rotate(-24 80 62)"><path class="l" d="M138 62a58 15 0 0 0-116 0"/><circle class="s" cx="80" cy="62" r="33"/><path class="c" d="M48 54c11-6 21 4 32 0s21-6 32 0a33 33 0 0 1 0 16c-11 6-21-4-32 0s-21 6-32 0a33 33 0 0 1 0-16Z"/><path class="l" d="M22 62a58 15 0 0 0 116 0"/></g><circle class="p" cx="130" cy="96" r="7"/><path class="i" d="M30 14c1 6 3 8 9 9-6 1-8 3-9 9-1-6-3-8-9-9 6-1 8-3 9-9Z"/>',
  },
  /** Better Together: hand in hand. */
  'value-4': {
    background: ['#bfead0', '#1f4a37'],
    drawing: [
      '<path class="l" d="M12 109h136"/>',
      personDrawing({ x: 36, size: 1.1, head: 'coral', body: 'blue' }),
      personDrawing({ x: 124, size: 1.1, head: 'coral', body: 'blue' }),
      personDrawing({ x: 80, size: 1.45, head: 'sun', body: 'coral' }),
    ].join(''),
  },
  /** Keep It Simple: a paper plane. */
  'value-5': {
    background: ['#dccbfa', '#43346a'],
    drawing:
      '<path class="l" d="M10 104l1 .2M17.9 105.2l1 0M25.9 104.7l1-.2M33.5 102.3l.9-.5M39.9 97.6l.7-.7M44.1 90.8l.3-1M44.5 83l-.3-.9M39.3 77.4l-1-.2M32.6 80.6l-.5 .9M32.4 88.3l.5 .9M37.9 93.9l.9 .5M45.5 96.2l1 .1M53.4 95.6l1-.2M60.9 92.8l.9-.5M67.1 87.8l.7-.8"/><path class="p" d="M40 56 142 20 70 70Z"/><path class="b" d="m70 70 72-50-36 78Z"/><path class="s" d="m70 70 6 28 12-16Z"/>',
  },
};

/**
 * An unknown id gets the drawing of value-4, so callers can destructure the result without a
 * check. The cast relies on that entry staying in the table.
 */
export const getCoreValueDrawing = (valueId: string) =>
  coreValueDrawings[valueId] ?? (coreValueDrawings['value-4'] as CoreValueDrawing);
