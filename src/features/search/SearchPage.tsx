import { useEffect, useRef, useState } from 'react';
import { useAsyncAction } from '#/core/state/useAsyncAction';
import { useSearchText } from '#/core/state/useSearchText';
import type { FeedSearch, HitKind, Relation } from '#/models/search/routes';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { focusWhenOpen } from '#/views/frame/focusWhenOpen';
import {
  applyFilter,
  currentUserChoice,
  describeSearch,
  searchAllInGroup,
  searchForPerson,
  searchForText,
} from './feedSearch';
import { SearchResults } from './results/SearchResults';
import { SearchBar } from './SearchBar';
import { Suggestions } from './Suggestions';

/**
 * Searches posts, comments and files. When the user returns to the search field, the results are hidden,
 * because they may no longer match its text.
 */
export function SearchPage({ groupId }: PageProps<'searchScreen'>) {
  const [place, goTo] = useState<'start' | 'field' | 'results'>('field');
  const [search, setSearch] = useState(() => searchAllInGroup(groupId));
  const [firstKind, setFirstKind] = useState<HitKind>('messages');
  const words = useSearchText(3);
  const [relation, setRelation] = useState<Relation>();
  const field = useRef<HTMLInputElement>(null);
  useEffect(() => focusWhenOpen(field.current), []);
  const isAsking = place === 'field' && (words.inputText !== '' || relation !== undefined);

  const find = (next: FeedSearch) => {
    setSearch(next);
    setRelation(next.by);
    words.setInputText(describeSearch(next));
    goTo('results');
    field.current?.blur();
  };
  const [findOneself] = useAsyncAction(async (relation: Relation, kind: HitKind = firstKind) => {
    const next = searchForPerson(search, relation, await currentUserChoice());
    setFirstKind(kind);
    find(next);
  });
  const submit = () => {
    const { inputText } = words;
    if (relation && !inputText) void findOneself(relation);
    else if (relation && relation === search.by && inputText === describeSearch(search))
      find(search);
    else find(searchForText(search, inputText));
  };
  const clear = () => {
    words.setInputText('');
    if (place !== 'start') field.current?.focus();
  };
  const lookForPeople = (relation: Relation) => {
    setRelation(relation);
    words.setInputText('');
    field.current?.focus();
  };

  return (
    <AppScaffold
      background={place === 'results' ? 'canvas' : 'surface'}
      topBar={
        <SearchBar
          searchText={words}
          relation={relation}
          field={field}
          onFocus={() => goTo('field')}
          onClear={clear}
          onSubmit={submit}
        />
      }
    >
      {place === 'results' ? (
        <SearchResults
          search={search}
          initialKind={firstKind}
          onFilter={(filter) => find(applyFilter(search, filter))}
        />
      ) : (
        <Suggestions
          isLoading={isAsking}
          searchText={words}
          relation={relation}
          onSearchOwn={findOneself}
          onRelation={lookForPeople}
          onPerson={(person) => relation && find(searchForPerson(search, relation, person))}
          onText={(recent) => find(searchForText(search, recent))}
          onLeave={() => goTo('start')}
        />
      )}
    </AppScaffold>
  );
}
