import { text } from '#/messages/text';
import { formatPointsNumber } from '#/views/format/points';
import { appNavigator } from './appNavigator';

type TextInput = HTMLInputElement | HTMLTextAreaElement;

/** Shows a toast when the text for a field is too long. Browsers cut it off silently. */
export function warnAtMaxLength(): void {
  const warnBeforeInput = ({ target, data, dataTransfer, isComposing }: InputEvent) => {
    if (isComposing || !isTextInput(target)) return;
    const newText = data ?? dataTransfer?.getData('text/plain') ?? '';
    const selectedLength = (target.selectionEnd ?? 0) - (target.selectionStart ?? 0);
    if (newText && target.value.length - selectedLength + newText.length > target.maxLength)
      warn(target);
  };
  // Use the capture phase, because some fields insert the text themselves.
  addEventListener('beforeinput', warnBeforeInput, true);
  // With an input method (IME), as on most phones, text is cut off only after the composition.
  addEventListener('input', (event) => {
    const { target } = event;
    if (!(event instanceof InputEvent && event.isComposing) || !isTextInput(target)) return;
    if (target.value.length > target.maxLength) warn(target);
  });
}

const isTextInput = (target: EventTarget | null): target is TextInput =>
  (target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement) &&
  target.maxLength >= 0;

function warn({ maxLength }: TextInput): void {
  const message = text('field_is_full', formatPointsNumber(String(maxLength)));
  // Showing the toast again for each key would make it jump.
  if (appNavigator().toast.value?.message !== message) appNavigator().showToast(message);
}
