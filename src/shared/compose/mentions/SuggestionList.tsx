import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import type { Mentionable } from '#/core/rich-text/mentionText';
import { text } from '#/messages/text';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameLines } from '#/views/small/NameLines';
import styles from './SuggestionList.module.css';

interface SuggestionListProps {
  readonly id: string;
  readonly suggestions: readonly Mentionable[];
  readonly marked: number;
  readonly onPick: (picked: Mentionable) => void;
  /** The word that it completes; without one it stands above the field. */
  readonly below?: RefObject<HTMLElement | null>;
}

export const optionId = (listId: string, place: number) => `${listId}-${place}`;

export function SuggestionList(props: SuggestionListProps) {
  const { id, suggestions, marked, onPick, below } = props;
  const list = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => placeBeside(list.current, below?.current));
  useEffect(() => {
    // The phone is turned, or shows its keyboard.
    const observer = new ResizeObserver(() => placeBeside(list.current, below?.current));
    const page = list.current?.closest('.ion-page');
    if (page) observer.observe(page);
    return () => observer.disconnect();
  }, [below]);
  useEffect(() => {
    list.current?.scrollIntoView({ block: 'nearest' });
  }, []);
  useEffect(() => {
    list.current?.children[marked]?.scrollIntoView({ block: 'nearest' });
  }, [marked]);

  return (
    <div
      ref={list}
      id={id}
      role="listbox"
      aria-label={text(suggestions[0]?.trigger === '#' ? 'core_values' : 'members')}
      tabIndex={-1}
      className={below ? styles.below : styles.above}
      // The field keeps the focus, and a phone its keyboard.
      onMouseDown={(event) => event.preventDefault()}
    >
      {suggestions.map((one, place) => (
        <button
          key={one.trigger + one.id}
          id={optionId(id, place)}
          type="button"
          role="option"
          aria-selected={place === marked}
          tabIndex={-1}
          className={styles.option}
          onClick={() => onPick(one)}
        >
          {one.trigger === '#' ? (
            <bdi>{one.label}</bdi>
          ) : (
            <>
              <AvatarImageView address={one.photo} name={one.name} />
              <NameLines name={one.name} detail={one.email} />
            </>
          )}
        </button>
      ))}
    </div>
  );
}

/** Tells the styles where the line with the word ends, and how much room there is above the field. */
function placeBeside(list: HTMLElement | null, word: HTMLElement | null | undefined): void {
  const field = list?.offsetParent?.getBoundingClientRect();
  if (!list || !field) return;
  list.style.setProperty('--room', `${field.top}px`);
  const line = word?.getBoundingClientRect();
  if (line) list.style.setProperty('--line', `${line.bottom - field.top}px`);
}
