/*
 * Keeps the last search next to what the field shows, which may differ while the user edits. New
 * searches are derived from the last one, so that they can take over parts of it, and end in
 * `showResults`, which brings the field, the relation and the view back in line with the search.
 */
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
  // `start` is the state after leaving the suggestions: the text may still be there, but it no
  // longer counts as typing.
  const [view, setView] = useState<'start' | 'field' | 'results'>('field');
  const [search, setSearch] = useState(() => searchAllInGroup(groupId));
  const [firstKind, setFirstKind] = useState<HitKind>('messages');
  const searchText = useSearchText(3);
  const [relation, setRelation] = useState<Relation>();
  const field = useRef<HTMLInputElement>(null);
  useEffect(() => focusWhenOpen(field.current), []);
  const isTyping = view === 'field' && (searchText.inputText !== '' || relation !== undefined);

  const showResults = (newSearch: FeedSearch) => {
    setSearch(newSearch);
    setRelation(newSearch.by);
    searchText.setInputText(describeSearch(newSearch));
    setView('results');
    // If the field kept the focus, clicking it again would fire no focus event, and `onFocus`
    // could not bring back the `field` view.
    field.current?.blur();
  };
  // Searches for the current user, who has to be looked up first. The results appear only once
  // that is done.
  const [searchForUser] = useAsyncAction(async (relation: Relation, kind: HitKind = firstKind) => {
    const newSearch = searchForPerson(search, relation, await currentUserChoice());
    setFirstKind(kind);
    showResults(newSearch);
  });
  // A relation with an empty field means the user themselves. If the field still holds the
  // description of the last search, such as "Amara", that search is repeated as it is; otherwise
  // the name would be searched for as plain text. Anything else becomes a search for text, even if
  // a relation is chosen.
  const submit = () => {
    const { inputText } = searchText;
    if (relation && !inputText) void searchForUser(relation);
    else if (relation && relation === search.by && inputText === describeSearch(search))
      showResults(search);
    else showResults(searchForText(search, inputText));
  };
  // In the `start` view the field is not focused, because its focus handler would switch to the
  // `field` view.
  const clear = () => {
    searchText.setInputText('');
    if (view !== 'start') field.current?.focus();
  };
  // Only prepares a search: the emptied field now takes a name, and its focus leads to the `field`
  // view, where people are suggested.
  const searchByPerson = (relation: Relation) => {
    setRelation(relation);
    searchText.setInputText('');
    field.current?.focus();
  };

  return (
    <AppScaffold
      background={view === 'results' ? 'canvas' : 'surface'}
      topBar={
        <SearchBar
          searchText={searchText}
          relation={relation}
          field={field}
          onFocus={() => setView('field')}
          onClear={clear}
          onSubmit={submit}
        />
      }
    >
      {view === 'results' ? (
        <SearchResults
          search={search}
          initialKind={firstKind}
          onFilter={(filter) => showResults(applyFilter(search, filter))}
        />
      ) : (
        <Suggestions
          isTyping={isTyping}
          searchText={searchText}
          relation={relation}
          onSearchOwn={searchForUser}
          onRelation={searchByPerson}
          onPerson={(person) => relation && showResults(searchForPerson(search, relation, person))}
          onText={(recentText) => showResults(searchForText(search, recentText))}
          onLeave={() => setView('start')}
        />
      )}
    </AppScaffold>
  );
}
