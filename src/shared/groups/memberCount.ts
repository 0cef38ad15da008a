import { text } from '#/messages/text';

/** "1 member", "12 members"; nothing when the service doesn't say how many. */
export const memberCountText = (count: string) =>
  count && text(Number(count) === 1 ? 'no_of_member' : 'no_of_members', count);
