import { text } from '#/messages/text';

/** "1 member", "12 members". */
export const memberCountText = (count: string | number) =>
  text(Number(count) === 1 ? 'no_of_member' : 'no_of_members', String(count));
