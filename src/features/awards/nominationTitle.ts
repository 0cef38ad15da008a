import { fullName } from '#/core/format/fullName';
import { text } from '#/messages/text';

interface Nominee {
  readonly employeeFirstName: string;
  readonly employeeFullName: string;
}

interface NominatedAward {
  readonly nomineeDetails: {
    readonly userDetailsData: readonly Nominee[];
  };
}

/**
 * "Ann's Nomination", or "Team Nomination" when it is not for exactly one person. Of a colleague who has left
 * the name may be gone.
 */
export function nominationTitle({ nomineeDetails }: NominatedAward): string {
  const [nominee, ...others] = nomineeDetails.userDetailsData;
  if (!nominee || others.length > 0) return text('team_nomination');
  const name = nominee.employeeFirstName || fullName(nominee);
  return name ? `${name}${text('name_nomination')}` : text('awards');
}
