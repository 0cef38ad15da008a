const PRESSABLE_SELECTOR = [
  'button:not(:disabled)',
  'a[href]',
  'summary',
  'label:has(input:not(:disabled))',
  '[data-pressable]',
  'ion-button',
  'ion-item',
  'ion-fab-button',
].join();

/** Milliseconds before a touch shows feedback, so that a finger that scrolls causes none. */
const TOUCH_DELAY_MS = 40;
/** Milliseconds for which feedback stays visible after a short tap. */
const MIN_VISIBLE_MS = 120;

/**
 * Marks the pressed element for `pressFeedback.css`. `:activeIndex` is too slow, because browsers first
 * wait whether the user scrolls, and some phones never set it.
 */
export function enablePressFeedback(): void {
  let pressed: HTMLElement | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const mark = () => {
    if (!pressed) return;
    const isSmall = pressed.offsetWidth < window.innerWidth / 2;
    pressed.dataset.pressed = isSmall ? 'small' : 'wide';
  };
  const clear = () => {
    clearTimeout(timer);
    delete pressed?.dataset.pressed;
    pressed = undefined;
  };

  const handlePress = ({ target, button, pointerType }: PointerEvent) => {
    clear();
    if (button !== 0 || !(target instanceof Element)) return;
    pressed = target.closest<HTMLElement>(PRESSABLE_SELECTOR) ?? undefined;
    timer = setTimeout(mark, pointerType === 'mouse' ? 0 : TOUCH_DELAY_MS);
  };
  const release = () => {
    clearTimeout(timer);
    mark();
    timer = setTimeout(clear, MIN_VISIBLE_MS);
  };

  document.addEventListener('pointerdown', handlePress, { capture: true, passive: true });
  document.addEventListener('pointerup', release, { capture: true, passive: true });
  document.addEventListener('pointercancel', clear, { capture: true, passive: true });
}
