/*
 * Shows up to three winners as an ordered list of buttons that open their profiles. The position
 * in the array alone decides the crown, badge and style, so callers must pass the winners in
 * order.
 */
import { fullName } from '#/core/format/fullName';
import type { LeaderboardUsersInfoDetailsEntity } from '#/models/feed/records';
import { openProfile } from '#/shared/people/openProfile';
import { type Rank, RankBadge, RankCrown } from '#/views/art/RankBadge';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import styles from './WinnersPodium.module.css';

interface WinnersPodiumProps {
  /** Sorted by rank. */
  readonly winners: readonly LeaderboardUsersInfoDetailsEntity[];
}

const ranks: readonly Rank[] = [1, 2, 3];

export function WinnersPodium({ winners }: WinnersPodiumProps) {
  // Avoids an empty list element in the page.
  if (winners.length === 0) return null;
  return (
    <ol className={styles.podium}>
      {ranks.map((rank) => {
        // Rank 1 reads index 0. With two winners, index 2 is undefined and the third step is left
        // out.
        const winner = winners[rank - 1];
        return (
          winner && (
            <li key={rank} className={styles[`rank${rank}`]}>
              <button type="button" onClick={() => showWinner(winner)}>
                <RankCrown rank={rank} />
                <AvatarImageView
                  url={winner.profileImageDp}
                  name={winner.employeeFirstName}
                  size={rank === 1 ? 72 : 56}
                />
                <bdi className={styles.name}>{winner.employeeFirstName}</bdi>
                <span className={styles.step}>
                  <RankBadge rank={rank} />
                </span>
              </button>
            </li>
          )
        );
      })}
    </ol>
  );
}

/**
 * The podium shows just the first name, but the profile receives the full name and the photo.
 */
const showWinner = (winner: LeaderboardUsersInfoDetailsEntity) =>
  openProfile(winner.userId, { name: fullName(winner), picture: winner.profileImageDp });
