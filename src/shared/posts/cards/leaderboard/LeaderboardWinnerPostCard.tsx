/*
 * Announces the winners of a leaderboard with a message, a title and a podium. The winners come
 * from the post itself, while the month and year in the title come from the first entry of its
 * payload.
 */
import { toText } from '#/core/records/conversions';
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import type { PostCardProps } from '../callbacks';
import { PostCardBody } from '../parts/PostCardBody';
import { PostMessage } from '../parts/PostMessage';
import { getPayload } from '../payload';
import styles from './LeaderboardWinnerPostCard.module.css';
import { WinnersPodium } from './WinnersPodium';

export function LeaderboardWinnerPostCard(card: PostCardProps) {
  const { message, leaderboardUsers } = card.post;
  return (
    <PostCardBody {...card}>
      <PostMessage message={message} />
      <h3 className={styles.title}>{winnerTitle(card.post)}</h3>
      <WinnersPodium winners={leaderboardUsers.data} />
    </PostCardBody>
  );
}

/** Returns a title such as "Leaderboard Winner - March 2024". Without a month, the dash is removed. */
function winnerTitle(post: PostDetailsEntity): string {
  const title = text('leaderboard_winner');
  // An empty payload gives an empty object, so both fields are undefined and the title has no
  // month.
  const { month_name, date } = getPayload(post)[0] ?? {};
  // A date such as "2024-03-31" gives "2024".
  const year = toText(date)?.split('-', 1)[0];
  // Missing parts are dropped before joining, so a year alone gives "2024" without a leading
  // space.
  const month = [toText(month_name), year].filter(Boolean).join(' ');
  return month ? `${title} ${month}` : title.replace(/\s*-$/, '');
}
