import { fullName } from '#/core/format/fullName';
import type { OverAllUserModel } from '#/models/leaderboard/records';
import { showUserProfile } from '#/navigation/showUserProfile';

/**
 * Returns the props to show the person of an entry. Some responses contain the person directly,
 * others in a list.
 */
export function rankedPerson({ userId, employeeDetails, employeeDetailsList }: OverAllUserModel) {
  const person = employeeDetailsList[0] ?? employeeDetails;
  const preview = { name: fullName(person), picture: person.profileImageDp };
  const onPress = () => void showUserProfile(String(userId), preview);
  return { ...preview, detail: person.designationName, onPress };
}
