import { overlongWord } from '#/core/format/truncate';

/** The browser inserts shorter texts itself, so that users can undo this. */
const MANY_LINES = 100;

/** A `beforeinput` listener. Without it, inserting very long texts can block Chromium for several seconds. */
export function speedUpInsertion(event: InputEvent): void {
  const { target, data, dataTransfer, inputType } = event;
  if (!(target instanceof HTMLTextAreaElement)) return;
  const insertedText = data ?? dataTransfer?.getData('text/plain') ?? '';
  // React also disables kerning, but only after the first layout.
  if (insertedText.search(overlongWord) >= 0)
    target.parentElement?.style.setProperty('font-kerning', 'none');
  // Text from a mobile keyboard, such as its clipboard, causes a layout for each line.
  if (inputType === 'insertText' && insertedText.split('\n', MANY_LINES).length === MANY_LINES) {
    event.preventDefault();
    insertAtOnce(target, insertedText);
  }
}

function insertAtOnce(field: HTMLTextAreaElement, insertedText: string): void {
  const { selectionStart, selectionEnd, value, maxLength } = field;
  const maxAddedLength = Math.max(0, maxLength - value.length + selectionEnd - selectionStart);
  field.setRangeText(insertedText.slice(0, maxAddedLength), selectionStart, selectionEnd, 'end');
  field.dispatchEvent(new InputEvent('input', { bubbles: true, inputType: 'insertText' }));
}
