import {
  type KeyboardEvent,
  type Ref,
  useEffect,
  useId,
  useImperativeHandle,
  useRef,
  useState,
} from 'react';
import { flushSync } from 'react-dom';
import { MAX_POST_LENGTH, overlongWord } from '#/core/format/truncate';
import { findReplacement } from '#/core/rich-text/findReplacement';
import type { Mentionable, MentionText } from '#/core/rich-text/mentionText';
import { SuggestionPosition } from '#/models/enumerations';
import { isComposing } from '#/views/input/isComposing';
import { HighlightedText } from './HighlightedText';
import styles from './MentionTextField.module.css';
import { getOptionId, SuggestionList } from './SuggestionList';
import { speedUpInsertion } from './speedUpInsertion';
import { type Suggestions, useSuggestions } from './useSuggestions';

interface MentionTextFieldProps {
  readonly value: MentionText;
  readonly onChange: (value: MentionText) => void;
  /** The group whose members can be mentioned. */
  readonly groupId: string;
  readonly hint: string;
  readonly suggestionPosition?: SuggestionPosition;
  readonly minLines?: number;
  /** The maximum height of the field. Longer texts scroll. */
  readonly maxLines?: number;
  /** If set, Enter sends the text, and Shift+Enter starts a new line. */
  readonly onSend?: () => void;
  readonly ref?: Ref<Pick<HTMLElement, 'focus'>>;
}

/** A text field in which users can mention colleagues with "@" and core values with "#". */
export function MentionTextField(props: MentionTextFieldProps) {
  const { value, onChange, onSend } = props;
  const field = useRef<HTMLTextAreaElement>(null);
  useImperativeHandle(props.ref, () => ({ focus: () => focusAtEnd(field.current) }));
  useEffect(() => field.current?.addEventListener('beforeinput', speedUpInsertion), []);
  /** `undefined` if the field isn't focused, or if the user has closed the suggestions. */
  const [cursor, setCursor] = useState<number>();
  const suggestions = useSuggestions(value, cursor, props.groupId);
  const listId = useId();
  const word = useRef<HTMLSpanElement>(null);

  const pick = (mentionable: Mentionable | undefined) => {
    if (!mentionable || !suggestions) return;
    const { start, end } = suggestions.query;
    const newValue = value.insertMention(mentionable, start, end);
    if (field.current) replaceText(field.current, newValue.text);
    flushSync(() => onChange(newValue));
    const newCursor = start + mentionable.label.length + 1;
    field.current?.setSelectionRange(newCursor, newCursor);
    setCursor(newCursor);
  };

  const pickSelected = () => pick(suggestions?.items[suggestions.selectedIndex]);

  const onKeyDown = (event: KeyboardEvent) => {
    if (isComposing(event)) return;
    const send = event.shiftKey ? undefined : onSend;
    const action = suggestions
      ? {
          ArrowDown: () => suggestions.selectIndex(suggestions.selectedIndex + 1),
          ArrowUp: () => suggestions.selectIndex(suggestions.selectedIndex - 1),
          Enter: isOptionSelected(suggestions) ? pickSelected : send,
          Tab: pickSelected,
          Escape: () => setCursor(undefined),
        }[event.key]
      : { Enter: send }[event.key];
    if (!action) return;
    event.preventDefault();
    // Escape should close only the suggestions, not the sheet.
    event.stopPropagation();
    action();
  };

  return (
    <div className={styles.field}>
      <div
        className={styles.scroller}
        style={{ '--min-lines': props.minLines ?? 1, '--max-lines': props.maxLines ?? 6 }}
      >
        {/* Kerning makes the layout of very long words slow. */}
        <div
          className={styles.layers}
          style={{ fontKerning: value.text.search(overlongWord) < 0 ? undefined : 'none' }}
        >
          {/* Gives an empty field the height of its placeholder. */}
          {value.text === '' && (
            <div className={styles.placeholder} aria-hidden="true">
              {props.hint}
            </div>
          )}
          <HighlightedText value={value} query={suggestions?.query} wordRef={word} />
          <textarea
            ref={field}
            className={styles.input}
            value={value.text}
            maxLength={MAX_POST_LENGTH}
            placeholder={props.hint}
            enterKeyHint={onSend ? 'send' : undefined}
            onChange={({ target }) => {
              onChange(value.withText(target.value));
              setCursor(target.selectionEnd);
            }}
            onSelect={({ currentTarget }) => {
              setCursor(currentTarget.selectionEnd);
              scrollToCursor(currentTarget);
            }}
            onBlur={() => setCursor(undefined)}
            onKeyDown={onKeyDown}
            aria-label={props.hint}
            aria-autocomplete="list"
            aria-haspopup="listbox"
            aria-controls={suggestions && listId}
            aria-activedescendant={suggestions && getOptionId(listId, suggestions.selectedIndex)}
          />
        </div>
      </div>
      {suggestions && (
        <SuggestionList
          id={listId}
          suggestions={suggestions.items}
          selectedIndex={suggestions.selectedIndex}
          onPick={pick}
          anchor={props.suggestionPosition === SuggestionPosition.Top ? undefined : word}
        />
      )}
    </div>
  );
}

/**
 * Returns whether Enter selects a suggestion. Directly after "@" or "#", it more likely belongs to the
 * text.
 */
const isOptionSelected = ({ query, selectedIndex }: Suggestions) =>
  query.term !== '' || selectedIndex > 0;

/**
 * Changes the text of a field as if the user had typed the difference. If React set the value, users couldn't
 * undo anything before.
 */
function replaceText(field: HTMLTextAreaElement, newText: string): void {
  const { start, end, growth } = findReplacement(field.value, newText);
  field.setSelectionRange(start, end);
  document.execCommand?.('insertText', false, newText.slice(start, end + growth));
}

/** Firefox doesn't scroll when a key moves the cursor to the start or end of the text. */
function scrollToCursor({
  selectionStart,
  selectionEnd,
  value,
  previousSibling,
}: HTMLTextAreaElement): void {
  if (selectionStart !== selectionEnd || !(previousSibling instanceof Element)) return;
  const { firstElementChild, lastElementChild } = previousSibling;
  const end = { 0: firstElementChild, [value.length]: lastElementChild }[selectionEnd];
  end?.scrollIntoView({ block: 'nearest' });
}

/** Moves the cursor to the end of the text, unless the field already has the focus. */
function focusAtEnd(field: HTMLTextAreaElement | null): void {
  if (!field || document.activeElement === field) return;
  field.focus();
  field.setSelectionRange(field.value.length, field.value.length);
}
