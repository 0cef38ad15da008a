import { text } from '#/messages/text';
import type { ShareBudgetCoOwnerDomain } from '#/models/budgets/records';
import { PersonRow } from '#/shared/people/PersonRow';
import { formatBalance } from '#/views/format/points';
import styles from './CoOwnerRow.module.css';

interface CoOwnerRowProps {
  readonly share: ShareBudgetCoOwnerDomain;
  readonly name: string;
  readonly onPress?: () => void;
}

export const CoOwnerRow = ({ share: { balance, entityUser }, ...row }: CoOwnerRowProps) => (
  <PersonRow {...row} picture={entityUser.profileImageDp} detail={entityUser.email}>
    <b className={styles.balance}>{formatBalance(balance)}</b> {text('point_text')}
  </PersonRow>
);
