import { text } from '#/messages/text';
import { formatPointsNumber } from '#/views/format/points';
import { appNavigator } from './appNavigator';

type Field = HTMLInputElement | HTMLTextAreaElement;

/**
 * Tells the user when a field is full. A browser silently cuts off what is too long, and the author of
 * twenty pasted pages would hear of it only from their readers.
 */
export function tellOfFullFields(): void {
  addEventListener('beforeinput', ({ target, data, dataTransfer, isComposing }) => {
    if (isComposing || !isField(target)) return;
    const added = data ?? dataTransfer?.getData('text/plain') ?? '';
    const selected = (target.selectionEnd ?? 0) - (target.selectionStart ?? 0);
    if (added && target.value.length - selected + added.length > target.maxLength) tell(target);
  });
  // What several keys put together is cut only once it is whole; so is all that most phones write.
  addEventListener('input', (event) => {
    const { target } = event;
    if (!(event instanceof InputEvent && event.isComposing) || !isField(target)) return;
    if (target.value.length > target.maxLength) tell(target);
  });
}

const isField = (target: EventTarget | null): target is Field =>
  (target instanceof HTMLInputElement || target instanceof HTMLTextAreaElement) &&
  target.maxLength >= 0;

const tell = ({ maxLength }: Field) =>
  appNavigator().showToast(text('field_is_full', formatPointsNumber(String(maxLength))));
