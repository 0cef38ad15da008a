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

/** A finger that is only on its way along the page has moved on by then. */
const TOUCH_DELAY_MS = 40;
/** So that the shortest tap can be seen too. */
const MIN_VISIBLE_MS = 120;

/**
 * Marks the pressed element, for `presses.css`. The browser's own `:active` comes only after it has waited
 * whether the finger scrolls, and on some phones not at all.
 */
export function enablePressFeedback(): void {
  let pressed: HTMLElement | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const mark = () => {
    if (!pressed) return;
    const isSmall = pressed.offsetWidth < window.innerWidth / 2;
    pressed.dataset.pressed = isSmall ? 'small' : 'wide';
  };
  const leave = () => {
    clearTimeout(timer);
    delete pressed?.dataset.pressed;
    pressed = undefined;
  };

  const handlePress = ({ target, button, pointerType }: PointerEvent) => {
    leave();
    if (button !== 0 || !(target instanceof Element)) return;
    pressed = target.closest<HTMLElement>(PRESSABLE_SELECTOR) ?? undefined;
    timer = setTimeout(mark, pointerType === 'mouse' ? 0 : TOUCH_DELAY_MS);
  };
  const release = () => {
    clearTimeout(timer);
    mark();
    timer = setTimeout(leave, MIN_VISIBLE_MS);
  };

  document.addEventListener('pointerdown', handlePress, { capture: true, passive: true });
  document.addEventListener('pointerup', release, { capture: true, passive: true });
  document.addEventListener('pointercancel', leave, { capture: true, passive: true });
}
