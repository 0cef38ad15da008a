/*
 * Renders a budget as a radio button with its name and balance. The selection belongs to the
 * parent: isChosen sets the mark, and a click just calls onChoose.
 */
import { text } from '#/messages/text';
import type { BudgetDefaultUsersModel } from '#/models/budgets/records';
import styles from './PayableBudget.module.css';

interface PayableBudgetProps {
  /** What the choices of one question have in common. */
  readonly group: string;
  /**
   * The bdi element around the name keeps right-to-left names from reordering the balance beside
   * them.
   */
  readonly budget: BudgetDefaultUsersModel;
  readonly isChosen: boolean;
  readonly onChoose: () => void;
}

/** A budget that can serve a request. */
export const PayableBudget = ({ group, budget, isChosen, onChoose }: PayableBudgetProps) => (
  <label className={styles.choice}>
    <span className={styles.about}>
      <bdi className={styles.name}>{budget.name}</bdi>
      <span className={styles.balance}>
        {budget.balance} {text('point_text')}
      </span>
    </span>
    <input
      type="radio"
      name={group}
      className={styles.mark}
      checked={isChosen}
      onChange={onChoose}
    />
  </label>
);
