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
 * Returns "Ann's Nomination", or "Team Nomination" unless there is exactly one nominee. The names
 * of colleagues who have left may be missing.
 */
export function nominationTitle({ nomineeDetails }: NominatedAward): string {
  const [nominee, ...others] = nomineeDetails.userDetailsData;
  if (!nominee || others.length > 0) return text('team_nomination');
  const name = nominee.employeeFirstName || fullName(nominee);
  return name ? `${name}${text('name_nomination')}` : text('awards');
}
