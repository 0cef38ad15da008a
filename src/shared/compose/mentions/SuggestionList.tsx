import { useEffect, useRef } from 'react';
import type { Mentionable } from '#/core/rich-text/mentionText';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './SuggestionList.module.css';

interface SuggestionListProps {
  readonly id: string;
  readonly suggestions: readonly Mentionable[];
  readonly marked: number;
  readonly onPick: (picked: Mentionable) => void;
  readonly isAbove: boolean;
}

export const optionId = (listId: string, place: number) => `${listId}-${place}`;

export function SuggestionList(props: SuggestionListProps) {
  const { id, suggestions, marked, onPick, isAbove } = props;
  const list = useRef<HTMLDivElement>(null);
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
      tabIndex={-1}
      className={isAbove ? styles.above : styles.below}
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
          {one.trigger === '#' ? <bdi>{one.label}</bdi> : <Colleague {...one} />}
        </button>
      ))}
    </div>
  );
}

function Colleague({ name, email, photo }: Pick<Mentionable, 'name' | 'email' | 'photo'>) {
  return (
    <>
      <AvatarImageView address={photo} name={name} />
      <span className={styles.names}>
        <span className={styles.name} dir="auto">
          {name}
        </span>
        {email && (
          <span className={styles.email} dir="auto">
            {email}
          </span>
        )}
      </span>
    </>
  );
}
