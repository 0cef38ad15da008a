import type { ValuesOf } from '#/core/records/record';
import { Updates } from '#/core/state/updates';
import type { AwardDomain, NominationDetailsDomain } from './records';

/** What a nomination's own page knows of it, and what only the list has. */
type Nomination = ValuesOf<typeof NominationDetailsDomain.fields> &
  Pick<AwardDomain, 'approver' | 'dateModified'>;

/** What is learnt of nominations. */
export const nominationUpdates = new Updates<Nomination, 'id'>('id');
