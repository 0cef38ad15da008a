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
 * Accepts ids as plain text or in Base64. Does nothing for people who have left the company: their id is
 * empty, which would open the user's own profile.
 */
export function openProfile(userId: string, preview?: PersonPreview): void {
  if (userId) void showUserProfile(decodeUserId(userId), preview);
}

/**
 * Returns a function that opens a profile. Returns `undefined` for the company account, which has no
 * profile.
 */
export function profileOpener(person: Person): (() => void) | undefined {
  const { userId } = person;
  if (!userId || isCompanyAccount(person)) return undefined;
  return () => openProfile(userId, toPersonPreview(person));
}

/** Returns what a profile shows while it is loading. */
export const toPersonPreview = ({
  name,
  avatar,
}: Pick<Person, 'name' | 'avatar'>): PersonPreview => ({
  name,
  picture: avatar,
});

export const isCompanyAccount = ({ email }: Pick<Person, 'email'>) => email.startsWith('em@');
