/*
 * Chooses what to offer below the search field from two facts: whether the user is typing and
 * whether a relation is chosen. Without typing, quick searches and all recent searches appear.
 * Typing narrows the recent searches, and with a relation it replaces them by people whose name
 * can complete the search. The choice of a relation is offered throughout.
 */
import { useQuery } from '#/core/state/useQuery';
import type { SearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { fetchFilterUsers } from '#/models/search/operations';
import type { HitKind, Relation, SearchChoice } from '#/models/search/routes';
import { PersonRow } from '#/shared/people/PersonRow';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { toPersonChoice } from './feedSearch';
import { QuickSearches } from './QuickSearches';
import { RecentSearches } from './RecentSearches';
import { RelationOptions } from './RelationOptions';
import styles from './Suggestions.module.css';

interface SuggestionsProps {
  /** Whether the user is entering a search. Otherwise, the quick searches are shown. */
  readonly isTyping: boolean;
  /**
   * Two forms of the text are used: `term` for requests about people, and `inputText` to filter
   * the recent searches, which needs no request.
   */
  readonly searchText: SearchText;
  readonly relation: Relation | undefined;
  readonly onSearchOwn: (relation: Relation, kind?: HitKind) => void;
  readonly onRelation: (relation: Relation) => void;
  /**
   * Called with a person from the list, which is shown only if a relation is chosen.
   */
  readonly onPerson: (person: SearchChoice) => void;
  readonly onText: (text: string) => void;
  readonly onLeave: () => void;
}

export function Suggestions(props: SuggestionsProps) {
  const { isTyping, searchText, relation, onSearchOwn, onRelation, onPerson, onText, onLeave } =
    props;
  // `People` is mounted only with a term, so choosing a relation alone sends no request. Recent
  // searches get an empty filter outside of typing, even if the field still has text, and
  // therefore show all entries. The button at the end is an area without visible text that leaves
  // typing, so it needs its label for screen readers.
  return (
    <div className={isTyping ? styles.page : undefined}>
      {!isTyping && <QuickSearches onSearchOwn={onSearchOwn} />}
      {isTyping && relation && searchText.term && (
        <div className={styles.people}>
          <People term={searchText.term} onPerson={onPerson} />
        </div>
      )}
      <RelationOptions onRelation={onRelation} />
      {!(isTyping && relation) && (
        <RecentSearches filterText={isTyping ? searchText.inputText : ''} onText={onText} />
      )}
      {isTyping && (
        <button
          type="button"
          className={styles.closeArea}
          aria-label={text('quick_searches')}
          onClick={onLeave}
        />
      )}
    </div>
  );
}

interface PeopleProps extends Pick<SuggestionsProps, 'onPerson'> {
  readonly term: string;
}

function People({ term, onPerson }: PeopleProps) {
  // Depends on the term, so a new term asks for other people, at most five of them.
  const people = useQuery(fetchFilterUsers, { text: term, limit: 5 });
  // The name in the row is taken from `toPersonChoice`, the same conversion that `onPerson`
  // receives, so the user sees the name that the search will use. No results lead to a message
  // that ends with the term.
  return (
    <QueryView query={people} loading={<LoadingPlaceholderList tile="avatarAndLine" count={3} />}>
      {(results) =>
        results.length > 0 ? (
          results.map((person) => (
            <PersonRow
              key={person.employeeUserId}
              picture={person.profileImageDp}
              name={toPersonChoice(person).name}
              detail={person.employeeEmail}
              onPress={() => onPerson(toPersonChoice(person))}
            />
          ))
        ) : (
          <p className={styles.empty}>{`${text('no_result_with_name')}${term}`}</p>
        )
      }
    </QueryView>
  );
}
