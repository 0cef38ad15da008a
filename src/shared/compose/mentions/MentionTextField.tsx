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
import { endlessWord, LONGEST_POST } from '#/core/format/readable';
import type { Mentionable, MentionText } from '#/core/rich-text/mentionText';
import { SuggestionPosition } from '#/models/enumerations';
import { isComposing } from '#/views/input/isComposing';
import { MarkedText } from './MarkedText';
import styles from './MentionTextField.module.css';
import { optionId, SuggestionList } from './SuggestionList';
import { speedUpInsertion } from './speedUpInsertion';
import { type Suggestions, useSuggestions } from './useSuggestions';

interface MentionTextFieldProps {
  readonly value: MentionText;
  readonly onChange: (value: MentionText) => void;
  /** Whose members can be named. */
  readonly groupId: string;
  readonly hint: string;
  readonly suggestionPosition?: SuggestionPosition;
  readonly minLines?: number;
  /** A longer text scrolls. */
  readonly maxLines?: number;
  /** Turns the Enter key into one that sends; with Shift it still begins a new line. */
  readonly onSend?: () => void;
  readonly ref?: Ref<Pick<HTMLElement, 'focus'>>;
}

/** A field for text that can name colleagues ("@") and core values ("#"). */
export function MentionTextField(props: MentionTextFieldProps) {
  const { value, onChange, onSend } = props;
  const field = useRef<HTMLTextAreaElement>(null);
  useImperativeHandle(props.ref, () => ({ focus: () => focusEnd(field.current) }));
  useEffect(() => field.current?.addEventListener('beforeinput', speedUpInsertion), []);
  /** Absent while the field is left, or the suggestions are not wanted. */
  const [cursor, setCursor] = useState<number>();
  const suggestions = useSuggestions(value, cursor, props.groupId);
  const listId = useId();
  const word = useRef<HTMLSpanElement>(null);

  const pick = (of: Mentionable | undefined) => {
    if (!of || !suggestions) return;
    const { start, end } = suggestions.word;
    flushSync(() => onChange(value.mentioning(of, start, end)));
    const behind = start + of.label.length + 1;
    field.current?.setSelectionRange(behind, behind);
    setCursor(behind);
  };

  const pickMarked = () => pick(suggestions?.all[suggestions.marked]);

  const onKeyDown = (event: KeyboardEvent) => {
    if (isComposing(event)) return;
    const send = event.shiftKey ? undefined : onSend;
    const act = suggestions
      ? {
          ArrowDown: () => suggestions.mark(suggestions.marked + 1),
          ArrowUp: () => suggestions.mark(suggestions.marked - 1),
          Enter: isChosen(suggestions) ? pickMarked : send,
          Tab: pickMarked,
          Escape: () => setCursor(undefined),
        }[event.key]
      : { Enter: send }[event.key];
    if (!act) return;
    event.preventDefault();
    // Escape closes the suggestions, not the sheet around them.
    event.stopPropagation();
    act();
  };

  return (
    <div className={styles.field}>
      <div
        className={styles.scroller}
        style={{ '--min-lines': props.minLines ?? 1, '--max-lines': props.maxLines ?? 6 }}
      >
        {/* Letters that move together make each line of an endless word as slow as the whole. */}
        <div
          className={styles.layers}
          style={{ fontKerning: value.text.search(endlessWord) < 0 ? undefined : 'none' }}
        >
          {/* The field is as high as what stands in it, be it only the hint. */}
          {value.text === '' && (
            <div className={styles.hint} aria-hidden="true">
              {props.hint}
            </div>
          )}
          <MarkedText value={value} word={suggestions?.word} wordRef={word} />
          <textarea
            ref={field}
            className={styles.input}
            value={value.text}
            maxLength={LONGEST_POST}
            placeholder={props.hint}
            enterKeyHint={onSend ? 'send' : undefined}
            onChange={({ target }) => {
              onChange(value.changedTo(target.value));
              setCursor(target.selectionEnd);
            }}
            onSelect={({ currentTarget }) => {
              setCursor(currentTarget.selectionEnd);
              showEnd(currentTarget);
            }}
            onBlur={() => setCursor(undefined)}
            onKeyDown={onKeyDown}
            aria-label={props.hint}
            aria-autocomplete="list"
            aria-haspopup="listbox"
            aria-controls={suggestions && listId}
            aria-activedescendant={suggestions && optionId(listId, suggestions.marked)}
          />
        </div>
      </div>
      {suggestions && (
        <SuggestionList
          id={listId}
          suggestions={suggestions.all}
          marked={suggestions.marked}
          onPick={pick}
          below={props.suggestionPosition === SuggestionPosition.Top ? undefined : word}
        />
      )}
    </div>
  );
}

/** After the sign alone, Enter is more likely meant for the text. */
const isChosen = ({ word, marked }: Suggestions) => word.term !== '' || marked > 0;

/** Firefox leaves the text where it is when a key takes the cursor to its beginning or end. */
function showEnd({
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

/** Puts the cursor at the end of the text, unless it is in the field already. */
function focusEnd(field: HTMLTextAreaElement | null): void {
  if (!field || document.activeElement === field) return;
  field.focus();
  field.setSelectionRange(field.value.length, field.value.length);
}
