import { type RefObject, useEffect, useLayoutEffect, useRef } from 'react';
import type { Mentionable } from '#/core/rich-text/mentionText';
import { text } from '#/messages/text';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NameAndDetail } from '#/views/small/NameAndDetail';
import styles from './SuggestionList.module.css';

interface SuggestionListProps {
  readonly id: string;
  readonly suggestions: readonly Mentionable[];
  readonly selectedIndex: number;
  readonly onPick: (picked: Mentionable) => void;
  /** The word to complete. If it is missing, the list is shown above the field. */
  readonly anchor?: RefObject<HTMLElement | null>;
}

export const getOptionId = (listId: string, index: number) => `${listId}-${index}`;

export function SuggestionList(props: SuggestionListProps) {
  const { id, suggestions, selectedIndex, onPick, anchor } = props;
  const list = useRef<HTMLDivElement>(null);
  useLayoutEffect(() => setListPosition(list.current, anchor?.current));
  useEffect(() => {
    // The device was rotated, or the keyboard has opened.
    const observer = new ResizeObserver(() => setListPosition(list.current, anchor?.current));
    const page = list.current?.closest('.ion-page');
    if (page) observer.observe(page);
    return () => observer.disconnect();
  }, [anchor]);
  useEffect(() => {
    list.current?.scrollIntoView({ block: 'nearest' });
  }, []);
  useEffect(() => {
    list.current?.children[selectedIndex]?.scrollIntoView({ block: 'nearest' });
  }, [selectedIndex]);

  return (
    <div
      ref={list}
      id={id}
      role="listbox"
      aria-label={text(suggestions[0]?.trigger === '#' ? 'core_values' : 'members')}
      tabIndex={-1}
      className={anchor ? styles.below : styles.above}
      // Keep the focus in the field, so that the keyboard stays open.
      onMouseDown={(event) => event.preventDefault()}
    >
      {suggestions.map((mentionable, index) => (
        <button
          key={mentionable.trigger + mentionable.id}
          id={getOptionId(id, index)}
          type="button"
          role="option"
          aria-selected={index === selectedIndex}
          tabIndex={-1}
          className={styles.option}
          onClick={() => onPick(mentionable)}
        >
          {mentionable.trigger === '#' ? (
            <bdi>{mentionable.label}</bdi>
          ) : (
            <>
              <AvatarImageView url={mentionable.photo} name={mentionable.name} />
              <NameAndDetail name={mentionable.name} detail={mentionable.email} />
            </>
          )}
        </button>
      ))}
    </div>
  );
}

/** Sets `--line-bottom` to the bottom of the line with the word, and `--space-above` to the space above the field. */
function setListPosition(list: HTMLElement | null, word: HTMLElement | null | undefined): void {
  const field = list?.offsetParent?.getBoundingClientRect();
  if (!list || !field) return;
  list.style.setProperty('--space-above', `${field.top}px`);
  const line = word?.getBoundingClientRect();
  if (line) list.style.setProperty('--line-bottom', `${line.bottom - field.top}px`);
}
