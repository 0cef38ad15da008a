import { text } from '#/messages/text';

interface NominatedAward {
  readonly nomineeDetails: {
    readonly userDetailsData: readonly { readonly employeeFirstName: string }[];
  };
}

/** "Ann's Nomination", or "Team Nomination" when it is not for exactly one person. */
export function nominationTitleOf({ nomineeDetails }: NominatedAward): string {
  const [nominee, ...others] = nomineeDetails.userDetailsData;
  return nominee && others.length === 0
    ? `${nominee.employeeFirstName}${text('name_nomination')}`
    : text('team_nomination');
}
