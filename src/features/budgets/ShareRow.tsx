import { text } from '#/messages/text';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import { formatBalance } from '#/views/format/points';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { DetailText } from '#/views/small/DetailText';
import styles from './ShareRow.module.css';

interface ShareRowProps {
  readonly share: ShareBudgetCoOwnerDomain;
  /** What the co-owner is called here. */
  readonly name: string;
}

/** A co-owner, and how much of the budget is theirs. */
export function ShareRow({ share: { balance, entityUser }, name }: ShareRowProps) {
  return (
    <span className={styles.row}>
      <AvatarImageView address={entityUser.profileImageDp} name={entityUser.name} />
      <span className={styles.about}>
        <bdi className={styles.name}>{name}</bdi>
        <DetailText className={styles.email}>{entityUser.email}</DetailText>
      </span>
      <span className={styles.left}>
        <b className={styles.balance}>{formatBalance(balance)}</b> {text('point_text')}
      </span>
    </span>
  );
}
