/*
 * Lets the user select one item with radio buttons. `createLocalSearch` turns `load` into a search
 * function, which the paged query calls with the current search term. A selection is marked here
 * and reported through `onPick` at once; the button at the bottom only closes the list.
 */
import { IonButton } from '@ionic/react';
import { useId, useState } from 'react';
import { asSinglePage } from '#/core/paging/asSinglePage';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useObservable } from '#/core/state/useObservable';
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { SearchField } from '#/views/input/SearchField';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { type Choice, ChoiceRow } from './ChoiceRow';
import styles from './PickList.module.css';

export interface PickListProps {
  readonly load: () => Promise<readonly Choice[]>;
  readonly selected?: Choice;
  readonly onPick: (choice: Choice) => void;
  readonly onClose: () => void;
}

/** The number of items above which a list has a search field. */
const MIN_SEARCHABLE_ITEMS = 8;

export function PickList({ load, onPick, onClose, ...initial }: PickListProps) {
  const search = useSearchText();
  // The state keeps one search function, and with it the loaded choices, while the list is
  // mounted. A new one in each render would lose them. A different `load` in a later render has no
  // effect.
  const [find] = useState(() => asSinglePage(createLocalSearch(load)));
  const choices = usePagedQuery(find, search.term, { idOf: ({ id }) => id });
  const count = useObservable(choices.list, ({ items }) => items.length);
  // The text keeps the field in place while results shrink: if a search reduces 20 items to 3, the
  // count alone would hide the field while the user types. Without text, 9 items show it, but 8
  // don't.
  const isLong = search.inputText !== '' || count > MIN_SEARCHABLE_ITEMS;
  const [chosen, setChosen] = useState(initial.selected);
  const group = useId();
  const pick = (choice: Choice) => {
    setChosen(choice);
    onPick(choice);
  };
  return (
    <>
      {isLong && (
        <div className={styles.search}>
          <SearchField search={search} hint={text('search')} />
        </div>
      )}
      <div role="radiogroup" className={isLong ? styles.longList : undefined}>
        <AppPagedListView
          pagination={choices}
          loading={<LoadingPlaceholderList tile="avatarAndLine" count={5} />}
        >
          {(choice) => (
            <ChoiceRow
              {...choice}
              group={group}
              isChosen={choice.id === chosen?.id}
              onChoose={() => pick(choice)}
            />
          )}
        </AppPagedListView>
      </div>
      <div className={styles.footer}>
        <IonButton expand="block" onClick={onClose}>
          {text('ok')}
        </IonButton>
      </div>
    </>
  );
}

/** Loads all choices once, and searches them on the device. */
function createLocalSearch(load: PickListProps['load']) {
  let choices: readonly Choice[] | undefined;
  return async (term: string): Promise<readonly Choice[]> => {
    // An empty result is kept as well, because `??=` assigns only if the value is null or
    // undefined. If `load` fails, nothing is kept, so the next search tries again.
    choices ??= await load();
    const searchText = term.toLowerCase();
    // Name and detail are searched as one string, so "ann sales" finds Ann with the detail
    // "Sales". An empty term matches all choices.
    return choices.filter(({ name, detail }) =>
      `${name} ${detail}`.toLowerCase().includes(searchText),
    );
  };
}
