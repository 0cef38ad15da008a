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
 * Marks the pressed element for `pressFeedback.css`. `:active` is too slow, because browsers first
 * wait whether the user scrolls, and some phones never set it.
 */
export function enablePressFeedback(): void {
  let pressedElement: HTMLElement | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const highlight = () => {
    if (!pressedElement) return;
    const isSmall = pressedElement.offsetWidth < window.innerWidth / 2;
    pressedElement.dataset.pressed = isSmall ? 'small' : 'wide';
  };
  const removeHighlight = () => {
    clearTimeout(timer);
    delete pressedElement?.dataset.pressed;
    pressedElement = undefined;
  };

  const handlePress = ({ target, button, pointerType }: PointerEvent) => {
    removeHighlight();
    if (button !== 0 || !(target instanceof Element)) return;
    pressedElement = target.closest<HTMLElement>(PRESSABLE_SELECTOR) ?? undefined;
    timer = setTimeout(highlight, pointerType === 'mouse' ? 0 : TOUCH_DELAY_MS);
  };
  const endPress = () => {
    clearTimeout(timer);
    highlight();
    timer = setTimeout(removeHighlight, MIN_VISIBLE_MS);
  };

  document.addEventListener('pointerdown', handlePress, { capture: true, passive: true });
  document.addEventListener('pointerup', endPress, { capture: true, passive: true });
  document.addEventListener('pointercancel', removeHighlight, { capture: true, passive: true });
}
