import { text } from '#/messages/text';

/** Returns "1 member" or "12 members", or an empty string if the number is unknown. */
export const memberCountText = (count: string) =>
  count && text(Number(count) === 1 ? 'no_of_member' : 'no_of_members', count);
