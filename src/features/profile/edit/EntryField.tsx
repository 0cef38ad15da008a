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

/** Nothing is marked: Enter takes what was typed. */
const NO_SUGGESTIONS = -1;

/** Offers what may be meant by the first letters, and at last what was typed itself. */
export function EntryField({ hint, options, inputText, onInputChange, onAdd }: EntryFieldProps) {
  const [marked, setMarked] = useState(NO_SUGGESTIONS);
  const listId = useId();
  const list = useRef<HTMLDivElement>(null);
  const offers = suggestEntries(inputText, options);
  const { length } = offers;
  // Above a keyboard the list, too, may open out of sight.
  // biome-ignore lint/correctness/useExhaustiveDependencies: it is higher with more offers
  useEffect(() => {
    const place = list.current?.children[marked] ?? list.current;
    place?.scrollIntoView({ block: 'nearest' });
  }, [marked, length]);

  const type = (text: string) => {
    onInputChange(text);
    setMarked(NO_SUGGESTIONS);
  };
  const choose = (offer: string) => {
    onAdd(offer);
    type('');
  };
  const onKeyDown = (event: KeyboardEvent) => {
    // A single letter may be meant, too: "R" is a skill.
    const canAct = event.key === 'Enter' ? inputText.trim() !== '' : offers.length > 0;
    if (!canAct || isComposing(event)) return;
    const action = {
      ArrowDown: () => setMarked((marked + 1) % offers.length),
      ArrowUp: () => setMarked(marked > 0 ? marked - 1 : offers.length - 1),
      Enter: () => choose(offers[marked] ?? inputText.trim()),
      Escape: () => type(''),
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
        // The hint of an empty field is read as the page is.
        dir={inputText ? 'auto' : undefined}
        role="combobox"
        placeholder={hint}
        aria-label={hint}
        aria-autocomplete="list"
        aria-expanded={offers.length > 0}
        aria-controls={listId}
        aria-activedescendant={marked === NO_SUGGESTIONS ? undefined : `${listId}-${marked}`}
        autoComplete="off"
        enterKeyHint="done"
        onChange={({ target }) => type(target.value)}
        onKeyDown={onKeyDown}
      />
      {offers.length > 0 && (
        <div
          ref={list}
          id={listId}
          className={styles.offers}
          role="listbox"
          aria-label={hint}
          tabIndex={-1}
          // The field keeps the focus, and a phone its keyboard.
          onMouseDown={(event) => event.preventDefault()}
        >
          {offers.map((offer, place) => (
            <button
              key={offer}
              id={`${listId}-${place}`}
              type="button"
              role="option"
              aria-selected={place === marked}
              tabIndex={-1}
              className={styles.offer}
              onClick={() => choose(offer)}
            >
              <bdi>{offer}</bdi>
            </button>
          ))}
        </div>
      )}
    </>
  );
}
