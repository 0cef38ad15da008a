/*
 * Renders the top bar of the search page: a form with the text field, a label for the chosen
 * relation, and a button that clears the text. It keeps no state, so the parent owns the text, the
 * relation and the reference to the field, and reacts to the callbacks.
 */
import { IonButton } from '@ionic/react';
import { close } from 'ionicons/icons';
import type { FormEvent, RefObject } from 'react';
import type { SearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import type { Relation } from '#/models/search/routes';
import { Icon } from '#/views/art/Icon';
import { BarSearchField } from '#/views/frame/BarSearchField';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { relationLabels } from './relations';
import styles from './SearchBar.module.css';

interface SearchBarProps {
  readonly searchText: SearchText;
  /** Whether the text field contains authors or mentioned people. `undefined` in a search for text. */
  readonly relation: Relation | undefined;
  /**
   * Owned by the page, which focuses and blurs the field through it.
   */
  readonly field: RefObject<HTMLInputElement | null>;
  readonly onFocus: () => void;
  readonly onClear: () => void;
  readonly onSubmit: () => void;
}

export function SearchBar({
  searchText,
  relation,
  field,
  onFocus,
  onClear,
  onSubmit,
}: SearchBarProps) {
  const submit = (event: FormEvent) => {
    // Without this, the browser would submit the form itself and reload the app.
    event.preventDefault();
    onSubmit();
  };
  // The button to clear is there only while the field has text. It is passed as the bar's action,
  // apart from the form, so pressing it doesn't submit the search.
  return (
    <CommonAppBar
      title={text('search')}
      field={
        <search className={styles.search}>
          <form className={styles.form} onSubmit={submit}>
            {relation && <span className={styles.relation}>{text(relationLabels[relation])}</span>}
            <BarSearchField
              ref={field}
              search={searchText}
              hint={text('search')}
              onFocus={onFocus}
            />
          </form>
        </search>
      }
      action={
        searchText.inputText && (
          <IonButton aria-label={text('clear')} onClick={onClear}>
            <Icon slot="icon-only" icon={close} />
          </IonButton>
        )
      }
    />
  );
}
