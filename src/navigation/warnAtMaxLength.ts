import { text } from '#/messages/text';
import { formatPointsNumber } from '#/views/format/points';
import { appNavigator } from './appNavigator';

type TextInput = HTMLInputElement | HTMLTextAreaElement;

/**
 * Tells the user when a field is full. A browser silently cuts off what is too long, and the author of
 * twenty pasted pages would hear of it only from their readers.
 */
export function warnAtMaxLength(): void {
  addEventListener('beforeinput', ({ target, data, dataTransfer, isComposing }) => {
    if (isComposing || !isTextInput(target)) return;
    const newText = data ?? dataTransfer?.getData('text/plain') ?? '';
    const selected = (target.selectionEnd ?? 0) - (target.selectionStart ?? 0);
    if (newText && target.value.length - selected + newText.length > target.maxLength) warn(target);
  });
  // What several keys put together is cut only once it is whole; so is all that most phones write.
  addEventListener('input', (event) => {
    const { target } = event;
    if (!(event instanceof InputEvent && event.isComposing) || !isTextInput(target)) return;
    if (target.value.length > target.maxLength) warn(target);
  });
}

const isTextInput = (target: EventTarget | null): target is TextInput =>
  (target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement) &&
  target.maxLength >= 0;

const warn = ({ maxLength }: TextInput) =>
  appNavigator().showToast(text('field_is_full', formatPointsNumber(String(maxLength))));
