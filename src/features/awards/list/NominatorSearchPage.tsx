/*
 * Shows one of two views below a search field, depending on whether a nominator is chosen.
 * `Colleagues` searches for the typed name and reports the pressed person, and `NominatedBy` then
 * replaces it with the nominations of that person. Typing again clears the choice and brings the
 * search results back.
 */
import { useState } from 'react';
import { fullName } from '#/core/format/fullName';
import { useQuery } from '#/core/state/useQuery';
import { useSearchText } from '#/core/state/useSearchText';
import { text } from '#/messages/text';
import { searchNominators } from '#/models/awards/operations';
import type { SuperAdminEmployeeDomain } from '#/models/people/records';
import { PersonRow } from '#/shared/people/PersonRow';
import { SearchAnimation } from '#/views/art/SearchAnimation';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { SearchField } from '#/views/input/SearchField';
import { EmptyState } from '#/views/loading/EmptyState';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { QueryView } from '#/views/query/QueryView';
import { NominationList } from './NominationList';
import styles from './NominatorSearchPage.module.css';
import { useNominations } from './useRecognitions';

/** Searches for a colleague, and lists the nominations that they have made. */
export function NominatorSearchPage() {
  const search = useSearchText(2);
  // This state alone selects the view and the background: `undefined` means that the user is still
  // searching.
  const [nominator, setNominator] = useState<SuperAdminEmployeeDomain>();
  // Both updates belong together. If the nominator were kept, the old nominations would stay on
  // screen while the user types another name.
  const setInputText = (typedText: string) => {
    search.setInputText(typedText);
    setNominator(undefined);
  };
  return (
    <AppScaffold
      background={nominator ? 'canvas' : 'surface'}
      topBar={
        <>
          <CommonAppBar title={text('filter_nominated_by')} />
          <div className={styles.field}>
            <SearchField
              search={{ inputText: search.inputText, setInputText }}
              hint={text('search_by_username')}
            />
          </div>
        </>
      }
    >
      {nominator ? (
        <NominatedBy nominator={nominator} />
      ) : (
        <Colleagues searchTerm={search.term} onChosen={setNominator} />
      )}
    </AppScaffold>
  );
}

interface ColleaguesProps {
  readonly searchTerm: string;
  /**
   * Receives the whole record rather than an id, because `NominatedBy` shows the picture, name and
   * department without another request.
   */
  readonly onChosen: (colleague: SuperAdminEmployeeDomain) => void;
}

function Colleagues({ searchTerm, onChosen }: ColleaguesProps) {
  // An empty term must not start a search, so the query waits and the animation is shown instead.
  const isReady = searchTerm !== '';
  // Has to stay above the early return, because React requires the same hooks in every render.
  const colleagues = useQuery(searchNominators, searchTerm, { isReady });
  if (!isReady) return <SearchAnimation />;
  // An empty result is a success, so it is handled here in the view of the results, with the term
  // repeated in the message.
  return (
    <QueryView query={colleagues} loading={<LoadingPlaceholderList tile="avatarAndLine" />}>
      {(results) =>
        results.length > 0 ? (
          results.map((colleague) => (
            <PersonRow
              key={colleague.employeeUserId}
              picture={colleague.profileImageDp}
              name={fullName(colleague)}
              detail={colleague.departmentName}
              onPress={() => onChosen(colleague)}
            />
          ))
        ) : (
          <EmptyState
            picture={<SearchAnimation />}
            message={`${text('no_result_with_name')} ${searchTerm}`}
          />
        )
      }
    </QueryView>
  );
}

/**
 * A component of its own, so that its query exists only while a nominator is chosen. The hook
 * couldn't be called conditionally in the page.
 */
function NominatedBy({ nominator }: { readonly nominator: SuperAdminEmployeeDomain }) {
  const nominations = useNominations({ nominatedBy: nominator.employeeUserId });
  return (
    <>
      <PersonRow
        picture={nominator.profileImageDp}
        name={fullName(nominator)}
        detail={nominator.departmentName}
      />
      <NominationList nominations={nominations} />
    </>
  );
}
