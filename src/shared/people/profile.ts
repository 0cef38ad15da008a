import { plainUserId } from '#/core/format/plainUserId';
import type { Face } from '#/models/profile/routes';
import { showUserProfile } from '#/navigation/showUserProfile';

interface Person {
  readonly userId: string;
  readonly email: string;
  readonly name: string;
  readonly avatar: string;
}

/**
 * Takes the id in both forms that posts have. It is missing for people who have left: an empty one would
 * open the user's own profile.
 */
export function showProfile(userId: string, face?: Face): void {
  if (userId) void showUserProfile(plainUserId(userId), face);
}

/** What a tap on a name or picture does. Undefined for the company itself, which has no profile. */
export function profileOf(person: Person): (() => void) | undefined {
  const { userId } = person;
  if (!userId || isCompany(person)) return undefined;
  return () => showProfile(userId, faceOf(person));
}

/** As posts and comments have it. */
export const faceOf = ({ name, avatar }: Pick<Person, 'name' | 'avatar'>): Face => ({
  name,
  picture: avatar,
});

export const isCompany = ({ email }: Pick<Person, 'email'>) => email.startsWith('em@');
