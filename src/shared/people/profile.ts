import { plainUserId } from '#/core/format/plainUserId';
import type { Face } from '#/models/profile/routes';
import { showUserProfile } from '#/navigation/showUserProfile';

interface Somebody {
  readonly userId: string;
  readonly email: string;
  readonly name: string;
  readonly avatar: string;
}

/** Posts carry the ids of people in both forms. Who has left may have none; an empty one is one's own. */
export function showProfile(userId: string, face?: Face): void {
  if (userId) void showUserProfile(plainUserId(userId), face);
}

/** What a tap on somebody does, if anything: nobody can look up the company itself. */
export function profileOf(somebody: Somebody): (() => void) | undefined {
  const { userId } = somebody;
  if (!userId || isCompany(somebody)) return undefined;
  return () => showProfile(userId, faceOf(somebody));
}

/** As posts and comments have it. */
export const faceOf = ({ name, avatar }: Pick<Somebody, 'name' | 'avatar'>): Face => ({
  name,
  picture: avatar,
});

export const isCompany = ({ email }: Pick<Somebody, 'email'>) => email.startsWith('em@');
