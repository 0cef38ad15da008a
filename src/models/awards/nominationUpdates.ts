import type { ValuesOf } from '#/core/records/record';
import { UpdateChannel } from '#/core/updates/updateChannel';
import type { AwardDomain, NominationDetailsDomain } from './records';

/** What a nomination's own page knows of it, and what only the list has. */
type Nomination = ValuesOf<typeof NominationDetailsDomain.fields> &
  Pick<AwardDomain, 'approver' | 'dateModified'>;

/** What is learnt of nominations. */
export const nominationUpdates = new UpdateChannel<Nomination, 'id'>('id');
