import { text } from '#/messages/text';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import { formatBalance } from '#/views/format/points';
import { PersonLine } from './PersonLine';
import styles from './ShareRow.module.css';

interface ShareRowProps {
  readonly share: ShareBudgetCoOwnerDomain;
  /** What the co-owner is called here. */
  readonly name: string;
}

/** A co-owner, and how much of the budget is theirs. */
export const ShareRow = ({ share: { balance, entityUser }, name }: ShareRowProps) => (
  <PersonLine picture={entityUser.profileImageDp} name={name} email={entityUser.email}>
    <b className={styles.balance}>{formatBalance(balance)}</b> {text('point_text')}
  </PersonLine>
);
