/*
 * Draws a budget as one large button with its name, a preview of its description and its balance.
 * The texts of users are in `<bdi>`, so that a right-to-left name doesn't reorder the text around
 * it.
 */
import { previewText } from '#/core/format/truncate';
import { text } from '#/messages/text';
import type { BudgetDomain } from '#/models/budgets/records';
import styles from './BudgetRow.module.css';

interface BudgetRowProps {
  readonly budget: BudgetDomain;
  readonly onPress: () => void;
}

export function BudgetRow({ budget, onPress }: BudgetRowProps) {
  return (
    <button type="button" className={styles.budget} onClick={onPress}>
      <span className={styles.about}>
        <bdi className={styles.name}>{budget.name}</bdi>
        <bdi className={styles.description}>{previewText(budget.description)}</bdi>
      </span>
      <span className={styles.left}>
        <span className={styles.balance}>{budget.balance}</span> {text('point_text')}
      </span>
    </button>
  );
}
