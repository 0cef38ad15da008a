import { fullName } from '#/core/format/fullName';
import type { OverAllUserModel } from '#/models/leaderboard/records';
import { showUserProfile } from '#/navigation/showUserProfile';

/** The person of an entry, whose press shows their profile. Some replies have them directly, others in a list. */
export function rankedPerson({ userId, employeeDetails, employeeDetailsList }: OverAllUserModel) {
  const person = employeeDetailsList[0] ?? employeeDetails;
  const face = { name: fullName(person), picture: person.profileImageDp };
  const onPress = () => void showUserProfile(String(userId), face);
  return { ...face, detail: person.designationName, onPress };
}
