import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { fetchFilterUsers } from '#/models/search/operations';
import type { Relation, SearchChoice } from '#/models/search/routes';
import { PersonRow } from '#/shared/people/PersonRow';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { personChoice } from './feedSearch';
import { RelationOptions } from './RelationOptions';
import styles from './Suggestions.module.css';

interface SuggestionsProps {
  readonly relation: Relation | undefined;
  readonly term: string;
  readonly onRelation: (relation: Relation) => void;
  readonly onPerson: (person: SearchChoice) => void;
  readonly onLeave: () => void;
}

/** Shows below the field while the user types: colleagues, and the searches by person. */
export function Suggestions(props: SuggestionsProps) {
  const { relation, term, onRelation, onPerson, onLeave } = props;
  return (
    <div className={styles.page}>
      {relation && term !== '' && (
        <div className={styles.people}>
          <People term={term} onPerson={onPerson} />
        </div>
      )}
      <RelationOptions onRelation={onRelation} />
      <button
        type="button"
        className={styles.below}
        aria-label={text('quick_searches')}
        onClick={onLeave}
      />
    </div>
  );
}

function People({ term, onPerson }: Pick<SuggestionsProps, 'term' | 'onPerson'>) {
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
