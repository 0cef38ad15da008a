import { plainUserId } from '#/core/format/plainUserId';
import { showUserProfile } from '#/navigation/showUserProfile';

interface Somebody {
  readonly userId: string;
  readonly email: string;
}

/** Posts carry the ids of people in both forms. Who has left may have none; an empty one is one's own. */
export function showProfile(userId: string): void {
  if (userId) void showUserProfile(plainUserId(userId));
}

/** What a tap on somebody does, if anything: nobody can look up the company itself. */
export function profileOf(somebody: Somebody): (() => void) | undefined {
  const { userId } = somebody;
  return userId && !isCompany(somebody) ? () => showProfile(userId) : undefined;
}

export const isCompany = ({ email }: Somebody) => email.startsWith('em@');
