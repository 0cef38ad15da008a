import { IonButton } from '@ionic/react';
import { close as closeIcon } from 'ionicons/icons';
import { useState } from 'react';
import type { SearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { Icon } from '#/views/art/Icon';
import { CommonAppBar } from './CommonAppBar';
import styles from './SearchAppBar.module.css';

interface SearchBarProps {
  readonly title: string;
  readonly hint: string;
  readonly search: Pick<SearchText, 'typed' | 'type'>;
}

/** The bar of a page that shows one list: its magnifier makes room for what to look for. */
export function SearchAppBar({ title, hint, search }: SearchBarProps) {
  const [isOpen, setOpen] = useState(false);
  if (!isOpen) return <CommonAppBar title={title} onSearch={() => setOpen(true)} />;
  return <OpenSearchBar title={title} hint={hint} search={search} onClose={() => setOpen(false)} />;
}

interface OpenSearchBarProps extends SearchBarProps {
  /** What the cross does in an empty field. Without it there is none: the page is but a search. */
  readonly onClose?: () => void;
  /** What it does otherwise, where that is more than to empty the field. */
  readonly onClear?: () => void;
}

/** The bar of a page in which one writes what to look for. */
export function OpenSearchBar(props: OpenSearchBarProps) {
  const { title, hint, search, onClose, onClear = () => search.type('') } = props;
  const { typed, type } = search;
  const onCross = typed ? onClear : onClose;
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
        onCross && (
          <IonButton aria-label={text(typed ? 'clear' : 'close')} onClick={onCross}>
            <Icon slot="icon-only" icon={closeIcon} />
          </IonButton>
        )
      }
    />
  );
}

/** Whoever has opened the field wants to write in it. */
const focus = (field: HTMLElement | null) => field?.focus();
