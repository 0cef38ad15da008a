/*
 * Renders nominations in a `CardList`, for the awards tab as well as for the search by nominator.
 */
import type { PaginationHelper } from '#/core/paging/paginationHelper';
import type { AwardDomain } from '#/models/awards/records';
import { NoResultView } from '#/views/loading/NoResultView';
import { CardList } from './CardList';
import { NominationCard } from './NominationCard';

interface NominationListProps {
  /**
   * The parameter is the id of a nominator, or `undefined` for a list without that filter, as in
   * `useNominations`.
   */
  readonly nominations: PaginationHelper<AwardDomain, string | undefined>;
}

export const NominationList = ({ nominations }: NominationListProps) => (
  <CardList pagination={nominations} empty={<NoResultView list="awards" />}>
    {(nomination) => <NominationCard nomination={nomination} />}
  </CardList>
);
