import { useEffect, useRef, useState } from 'react';
import { useSearchText } from '#/core/state/useSearchText';
import { useWork } from '#/core/state/useWork';
import type { FeedSearch, HitKind, Relation } from '#/models/search/routes';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { focusOnceOpen } from '#/views/frame/focusOnceOpen';
import {
  everythingIn,
  narrowed,
  oneself,
  searchForPerson,
  searchForText,
  wordsOf,
} from './feedSearch';
import { SearchResults } from './results/SearchResults';
import { SearchBar } from './SearchBar';
import { Suggestions } from './Suggestions';

/**
 * Searches what people have written and attached. The hits show only while the field says what they were
 * found for: going back into it closes them.
 */
export function SearchPage({ groupId }: PageProps<'searchScreen'>) {
  const [place, goTo] = useState<'start' | 'field' | 'results'>('field');
  const [search, setSearch] = useState(() => everythingIn(groupId));
  const [firstKind, setFirstKind] = useState<HitKind>('messages');
  const words = useSearchText(3);
  const [relation, setRelation] = useState<Relation>();
  const field = useRef<HTMLInputElement>(null);
  useEffect(() => focusOnceOpen(field.current), []);
  const isAsking = place === 'field' && (words.typed !== '' || relation !== undefined);

  const find = (next: FeedSearch) => {
    setSearch(next);
    setRelation(next.by);
    words.type(wordsOf(next));
    goTo('results');
    field.current?.blur();
  };
  const [findOneself] = useWork(async (by: Relation, kind: HitKind = firstKind) => {
    const next = searchForPerson(search, by, await oneself());
    setFirstKind(kind);
    find(next);
  });
  const submit = () => {
    const { typed } = words;
    if (relation && !typed) void findOneself(relation);
    else if (relation && relation === search.by && typed === wordsOf(search)) find(search);
    else find(searchForText(search, typed));
  };
  const clear = () => {
    words.type('');
    if (place !== 'start') field.current?.focus();
  };
  const lookForPeople = (by: Relation) => {
    setRelation(by);
    words.type('');
    field.current?.focus();
  };

  return (
    <AppScaffold
      background={place === 'results' ? 'canvas' : 'surface'}
      topBar={
        <SearchBar
          words={words}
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
          firstKind={firstKind}
          onFilter={(filter) => find(narrowed(search, filter))}
        />
      ) : (
        <Suggestions
          isAsking={isAsking}
          words={words}
          relation={relation}
          onOneself={findOneself}
          onRelation={lookForPeople}
          onPerson={(person) => relation && find(searchForPerson(search, relation, person))}
          onText={(recent) => find(searchForText(search, recent))}
          onLeave={() => goTo('start')}
        />
      )}
    </AppScaffold>
  );
}
