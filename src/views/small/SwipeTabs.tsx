import { use, useEffect, useEffectEvent } from 'react';
import { ScrollElement } from '#/views/frame/ScrollElement';

interface SwipeTabsProps<Name extends string> {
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
    const nextName = names[names.indexOf(selected) + (isBack ? -1 : 1)];
    if (nextName !== undefined) onSelect(nextName);
  });
  useEffect(() => {
    let start: Touch | undefined;
    const handleTouchStart = ({ touches: [touch, secondTouch] }: TouchEvent) => {
      const isInside =
        touch &&
        touch.clientX > SWIPE_BACK_EDGE_PX &&
        touch.clientX < innerWidth - SWIPE_BACK_EDGE_PX;
      start = isInside && !secondTouch ? touch : undefined;
    };
    const handleTouchEnd = ({ changedTouches: [touch] }: TouchEvent) => {
      if (!start || !touch) return;
      const [deltaX, deltaY] = [touch.clientX - start.clientX, touch.clientY - start.clientY];
      start = undefined;
      if (Math.abs(deltaX) > Math.max(MIN_SWIPE_PX, 2 * Math.abs(deltaY))) swipe(deltaX > 0);
    };
    scroller?.addEventListener('touchstart', handleTouchStart, { passive: true });
    scroller?.addEventListener('touchend', handleTouchEnd, { passive: true });
    return () => {
      scroller?.removeEventListener('touchstart', handleTouchStart);
      scroller?.removeEventListener('touchend', handleTouchEnd);
    };
  }, [scroller]);
  return null;
}
