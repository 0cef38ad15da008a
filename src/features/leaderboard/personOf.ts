import type { OverAllUserModel } from '#/models/leaderboard/records';
import type { UserDetailsDataModel } from '#/models/people/records';

/** Who is meant: some answers have the person alone, others a list with them. */
export const personOf = (entry: OverAllUserModel): UserDetailsDataModel =>
  entry.employeeDetailsList[0] ?? entry.employeeDetails;
