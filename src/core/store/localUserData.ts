import { integer, text } from '#/core/records/fields';
import { record } from '#/core/records/record';

const optionalText = text().optional();
const detail = optionalText.notCompared();

/**
 * The signed-in user as last fetched. The order of the fields is the order of the slots in the
 * stored table: a new field goes to the end, an old one keeps its place.
 */
export class LocalUserData extends record('LocalUserData', {
  employeeUserId: integer().optional(),
  employeeFirstName: optionalText,
  employeeMiddleName: detail,
  employeeLastName: optionalText,
  employeeFullName: optionalText,
  employeeEmail: optionalText,
  departmentName: detail,
  designationName: detail,
  employeeStatus: integer().optional().notCompared(),
  profileImageDp: optionalText,
  subDomain: detail,
  tavrinRedemptionStatus: detail,
  countryId: detail,
  companyLogo: detail,
  navigationColor: detail,
  badgeColor: detail,
  textColor: detail,
  hoverColor: detail,
  pointsName: detail,
  languagePreference: detail,
  backgroundColor: detail,
  companyName: detail,
  leaderBoardRank: integer().optional().notCompared(),
}) {
  override toString(): string {
    const { employeeUserId: id, employeeLastName, employeeFullName, employeeEmail } = this;
    return `LocalUserData{employeeUserId: ${id ?? null}, employeeLastName: ${employeeLastName ?? null}, employeeFullName: ${employeeFullName ?? null}, employeeEmail: ${employeeEmail ?? null}}`;
  }
}
