import { decodeUserId } from '#/core/format/userIds';
import type { PersonPreview } from '#/models/profile/routes';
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
export function openProfile(userId: string, preview?: PersonPreview): void {
  if (userId) void showUserProfile(decodeUserId(userId), preview);
}

/** What a tap on a name or picture does. Undefined for the company itself, which has no profile. */
export function profileOpener(person: Person): (() => void) | undefined {
  const { userId } = person;
  if (!userId || isCompanyAccount(person)) return undefined;
  return () => openProfile(userId, toPersonPreview(person));
}

/** As posts and comments have it. */
export const toPersonPreview = ({
  name,
  avatar,
}: Pick<Person, 'name' | 'avatar'>): PersonPreview => ({
  name,
  picture: avatar,
});

export const isCompanyAccount = ({ email }: Pick<Person, 'email'>) => email.startsWith('em@');
