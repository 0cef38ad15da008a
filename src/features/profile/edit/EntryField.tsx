import { type KeyboardEvent, useEffect, useId, useRef, useState } from 'react';
import { isComposing } from '#/views/input/isComposing';
import { suggestEntries } from '../listEntries';
import styles from './EntryField.module.css';

interface EntryFieldProps {
  readonly hint: string;
  readonly options: readonly string[];
  readonly inputText: string;
  readonly onInputChange: (typed: string) => void;
  readonly onAdd: (entry: string) => void;
}

/** No suggestion is selected, so Enter adds the typed text. */
const NO_SELECTION = -1;

/** An input that suggests matching entries. The last suggestion is the typed text itself. */
export function EntryField({ hint, options, inputText, onInputChange, onAdd }: EntryFieldProps) {
  const [activeIndex, setActiveIndex] = useState(NO_SELECTION);
  const listId = useId();
  const list = useRef<HTMLDivElement>(null);
  const suggestions = suggestEntries(inputText, options);
  const { length } = suggestions;
  // Scroll to the suggestions, which the on-screen keyboard may cover.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the height depends on the number of suggestions
  useEffect(() => {
    const element = list.current?.children[activeIndex] ?? list.current;
    element?.scrollIntoView({ block: 'nearest' });
  }, [activeIndex, length]);

  const changeText = (text: string) => {
    onInputChange(text);
    setActiveIndex(NO_SELECTION);
  };
  const selectSuggestion = (suggestion: string) => {
    onAdd(suggestion);
    changeText('');
  };
  const onKeyDown = (event: KeyboardEvent) => {
    // Allow single letters with Enter, because "R" is a skill.
    const canAct = event.key === 'Enter' ? inputText.trim() !== '' : suggestions.length > 0;
    if (!canAct || isComposing(event)) return;
    const action = {
      ArrowDown: () => setActiveIndex((activeIndex + 1) % suggestions.length),
      ArrowUp: () => setActiveIndex(activeIndex > 0 ? activeIndex - 1 : suggestions.length - 1),
      Enter: () => selectSuggestion(suggestions[activeIndex] ?? inputText.trim()),
      Escape: () => changeText(''),
    }[event.key];
    if (!action) return;
    event.preventDefault();
    event.stopPropagation();
    action();
  };
  return (
    <>
      <input
        className={styles.input}
        value={inputText}
        // The placeholder has the writing direction of the page.
        dir={inputText ? 'auto' : undefined}
        role="combobox"
        placeholder={hint}
        aria-label={hint}
        aria-autocomplete="list"
        aria-expanded={suggestions.length > 0}
        aria-controls={listId}
        aria-activedescendant={
          activeIndex === NO_SELECTION ? undefined : `${listId}-${activeIndex}`
        }
        autoComplete="off"
        enterKeyHint="done"
        onChange={({ target }) => changeText(target.value)}
        onKeyDown={onKeyDown}
      />
      {suggestions.length > 0 && (
        <div
          ref={list}
          id={listId}
          className={styles.suggestions}
          role="listbox"
          aria-label={hint}
          tabIndex={-1}
          // Keep the focus in the input, so that the on-screen keyboard stays open.
          onMouseDown={(event) => event.preventDefault()}
        >
          {suggestions.map((suggestion, index) => (
            <button
              key={suggestion}
              id={`${listId}-${index}`}
              type="button"
              role="option"
              aria-selected={index === activeIndex}
              tabIndex={-1}
              className={styles.suggestion}
              onClick={() => selectSuggestion(suggestion)}
            >
              <bdi>{suggestion}</bdi>
            </button>
          ))}
        </div>
      )}
    </>
  );
}
