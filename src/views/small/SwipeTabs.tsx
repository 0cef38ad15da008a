import { use, useEffect, useEffectEvent } from 'react';
import { ScrollElement } from '#/views/frame/ScrollElement';

interface SwipeTabsProps<Name extends string> {
  /** The tabs in the order in which they are shown. */
  readonly names: readonly Name[];
  readonly selected: Name;
  readonly onSelect: (name: Name) => void;
}

/** Shorter movements may be taps or the start of a scroll. */
const MIN_SWIPE_PX = 60;
/** Pixels at both sides of the screen where a swipe goes back to the previous page. */
const SWIPE_BACK_EDGE_PX = 50;

/**
 * Lets users swipe horizontally between the tabs of a page. Render it inside the scrolling content.
 */
export function SwipeTabs<Name extends string>(props: SwipeTabsProps<Name>) {
  const scroller = use(ScrollElement);
  const swipe = useEffectEvent((toRight: boolean) => {
    const { names, selected, onSelect } = props;
    const isBack = toRight === (document.documentElement.dir !== 'rtl');
    const next = names[names.indexOf(selected) + (isBack ? -1 : 1)];
    if (next !== undefined) onSelect(next);
  });
  useEffect(() => {
    let start: Touch | undefined;
    const begin = ({ touches: [touch, another] }: TouchEvent) => {
      const isInside =
        touch &&
        touch.clientX > SWIPE_BACK_EDGE_PX &&
        touch.clientX < innerWidth - SWIPE_BACK_EDGE_PX;
      start = isInside && !another ? touch : undefined;
    };
    const end = ({ changedTouches: [touch] }: TouchEvent) => {
      if (!start || !touch) return;
      const [across, down] = [touch.clientX - start.clientX, touch.clientY - start.clientY];
      start = undefined;
      if (Math.abs(across) > Math.max(MIN_SWIPE_PX, 2 * Math.abs(down))) swipe(across > 0);
    };
    scroller?.addEventListener('touchstart', begin, { passive: true });
    scroller?.addEventListener('touchend', end, { passive: true });
    return () => {
      scroller?.removeEventListener('touchstart', begin);
      scroller?.removeEventListener('touchend', end);
    };
  }, [scroller]);
  return null;
}
