import { IonButton } from '@ionic/react';
import { close as closeIcon } from 'ionicons/icons';
import { useState } from 'react';
import type { SearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { CommonAppBar } from './CommonAppBar';
import styles from './SearchAppBar.module.css';

interface SearchAppBarProps {
  readonly title: string;
  readonly hint: string;
  readonly search: Pick<SearchText, 'typed' | 'type'>;
}

/** The bar of a page that shows one list: its magnifier makes room for what to look for. */
export function SearchAppBar({ title, hint, search: { typed, type } }: SearchAppBarProps) {
  const [isOpen, setOpen] = useState(false);
  if (!isOpen) return <CommonAppBar title={title} onSearch={() => setOpen(true)} />;

  const clearOrClose = () => {
    if (typed) type('');
    else setOpen(false);
  };
  return (
    <CommonAppBar
      title={title}
      field={
        <input
          ref={focus}
          className={styles.field}
          value={typed}
          dir="auto"
          placeholder={hint}
          aria-label={hint}
          enterKeyHint="search"
          onChange={({ target }) => type(target.value)}
        />
      }
      action={
        <IonButton aria-label={text(typed ? 'clear' : 'close')} onClick={clearOrClose}>
          <Icon slot="icon-only" icon={closeIcon} />
        </IonButton>
      }
    />
  );
}

/** Whoever has opened the field wants to write in it. */
const focus = (field: HTMLElement | null) => field?.focus();
