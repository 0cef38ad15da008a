import { type KeyboardEvent, useId, useState } from 'react';
import { offersFor } from '../listEntries';
import styles from './EntryField.module.css';

interface EntryFieldProps {
  readonly hint: string;
  readonly options: readonly string[];
  readonly onAdd: (entry: string) => void;
}

/** Offers what may be meant by the first letters, and at last what was typed itself. */
export function EntryField({ hint, options, onAdd }: EntryFieldProps) {
  const [typed, setTyped] = useState('');
  const [marked, setMarked] = useState(0);
  const listId = useId();
  const offers = offersFor(typed, options);

  const type = (letters: string) => {
    setTyped(letters);
    setMarked(0);
  };
  const choose = (offer: string | undefined) => {
    if (offer === undefined) return;
    onAdd(offer);
    type('');
  };
  const move = (steps: number) => setMarked((marked + steps + offers.length) % offers.length);
  const onKeyDown = (event: KeyboardEvent) => {
    if (offers.length === 0 || event.nativeEvent.isComposing) return;
    const act = {
      ArrowDown: () => move(1),
      ArrowUp: () => move(-1),
      Enter: () => choose(offers[marked]),
      Escape: () => type(''),
    }[event.key];
    if (!act) return;
    event.preventDefault();
    event.stopPropagation();
    act();
  };
  return (
    <>
      <input
        className={styles.input}
        value={typed}
        dir="auto"
        role="combobox"
        placeholder={hint}
        aria-label={hint}
        aria-autocomplete="list"
        aria-expanded={offers.length > 0}
        aria-controls={listId}
        aria-activedescendant={offers.length > 0 ? `${listId}-${marked}` : undefined}
        autoComplete="off"
        enterKeyHint="done"
        onChange={({ target }) => type(target.value)}
        onKeyDown={onKeyDown}
      />
      {offers.length > 0 && (
        <div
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
