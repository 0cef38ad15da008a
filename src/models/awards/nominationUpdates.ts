import type { ValuesOf } from '#/core/records/record';
import { UpdateChannel } from '#/core/updates/updateChannel';
import type { AwardDomain, NominationDetailsDomain } from './records';

/** The fields of a nomination from its details and from the list. */
type Nomination = ValuesOf<typeof NominationDetailsDomain.fields> &
  Pick<AwardDomain, 'approver' | 'dateModified'>;

export const nominationUpdates = new UpdateChannel<Nomination, 'id'>('id');
