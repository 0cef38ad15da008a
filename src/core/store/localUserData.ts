import { integer, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

const optionalText = string().optional();
const uncomparedText = optionalText.notCompared();

/**
 * The details of the signed-in user. The order of the fields is the order of the stored slots, so
 * add new fields at the end, and don't remove or move others.
 */
export class LocalUserData extends record('LocalUserData', {
  employeeUserId: integer().optional(),
  employeeFirstName: optionalText,
  employeeMiddleName: uncomparedText,
  employeeLastName: optionalText,
  employeeFullName: optionalText,
  employeeEmail: optionalText,
  departmentName: uncomparedText,
  designationName: uncomparedText,
  employeeStatus: integer().optional().notCompared(),
  profileImageDp: optionalText,
  subDomain: uncomparedText,
  tavrinRedemptionStatus: uncomparedText,
  countryId: uncomparedText,
  companyLogo: uncomparedText,
  navigationColor: uncomparedText,
  badgeColor: uncomparedText,
  textColor: uncomparedText,
  hoverColor: uncomparedText,
  pointsName: uncomparedText,
  languagePreference: uncomparedText,
  backgroundColor: uncomparedText,
  companyName: uncomparedText,
  leaderBoardRank: integer().optional().notCompared(),
}) {
  override toString(): string {
    const { employeeUserId: id, employeeLastName, employeeFullName, employeeEmail } = this;
    return `LocalUserData{employeeUserId: ${id ?? null}, employeeLastName: ${employeeLastName ?? null}, employeeFullName: ${employeeFullName ?? null}, employeeEmail: ${employeeEmail ?? null}}`;
  }
}
