import { useQuery } from '#/core/state/useQuery';
import type { SearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { fetchFilterUsers } from '#/models/search/operations';
import type { HitKind, Relation, SearchChoice } from '#/models/search/routes';
import { PersonRow } from '#/shared/people/PersonRow';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { personChoice } from './feedSearch';
import { QuickSearches } from './QuickSearches';
import { RecentSearches } from './RecentSearches';
import { RelationOptions } from './RelationOptions';
import styles from './Suggestions.module.css';

interface SuggestionsProps {
  /** False until the user types, and once they have left the field. */
  readonly isAsking: boolean;
  readonly words: SearchText;
  readonly relation: Relation | undefined;
  readonly onOneself: (by: Relation, kind?: HitKind) => void;
  readonly onRelation: (relation: Relation) => void;
  readonly onPerson: (person: SearchChoice) => void;
  readonly onText: (text: string) => void;
  readonly onLeave: () => void;
}

/** Shows below the field what can be searched for: at first without typing, then by what is typed. */
export function Suggestions(props: SuggestionsProps) {
  const { isAsking, words, relation, onOneself, onRelation, onPerson, onText, onLeave } = props;
  return (
    <div className={isAsking ? styles.page : undefined}>
      {!isAsking && <QuickSearches onOneself={onOneself} />}
      {isAsking && relation && words.term && (
        <div className={styles.people}>
          <People term={words.term} onPerson={onPerson} />
        </div>
      )}
      <RelationOptions onRelation={onRelation} />
      {!(isAsking && relation) && (
        <RecentSearches typed={isAsking ? words.typed : ''} onText={onText} />
      )}
      {isAsking && (
        <button
          type="button"
          className={styles.below}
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
  const people = useQuery(fetchFilterUsers, { text: term, limit: 5 });
  return (
    <QueryView query={people} loading={<LoadingPlaceholderList tile="avatarAndLine" count={3} />}>
      {(found) =>
        found.length > 0 ? (
          found.map((person) => (
            <PersonRow
              key={person.employeeUserId}
              picture={person.profileImageDp}
              name={personChoice(person).name}
              detail={person.employeeEmail}
              onPress={() => onPerson(personChoice(person))}
            />
          ))
        ) : (
          <p className={styles.empty}>{`${text('no_result_with_name')}${term}`}</p>
        )
      }
    </QueryView>
  );
}
