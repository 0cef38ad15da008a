import type { OverAllUserModel } from '#/models/leaderboard/records';
import type { UserDetailsDataModel } from '#/models/people/records';

/** The person of an entry: some replies have them directly, others in a list. */
export const personOf = (entry: OverAllUserModel): UserDetailsDataModel =>
  entry.employeeDetailsList[0] ?? entry.employeeDetails;
