import { ribbonOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import { AwardChip } from '../AwardChip';
import styles from './AwardsCard.module.css';
import { BudgetInfoCard } from './BudgetInfoCard';

export const AwardsCard = ({ budget }: { readonly budget: OpenBudget }) => (
  <BudgetInfoCard icon={ribbonOutline} title={text('linked_awards')}>
    {budget.awardDataList.length > 0 ? (
      <ul className={styles.awards}>
        {budget.awardDataList.map((award) => (
          <li key={award.awardId}>
            <AwardChip award={award} />
          </li>
        ))}
      </ul>
    ) : (
      <p className={styles.text}>{awardsDescription(budget)}</p>
    )}
  </BudgetInfoCard>
);

function awardsDescription({ isGeneralBudget, isCompanyBudget, awardList }: OpenBudget): string {
  if (!isGeneralBudget) return awardList?.name.replaceAll(',', '\n') || text('no_award_linked');
  return text(isCompanyBudget === 2 ? 'budget_tied_peer_reward' : 'budget_linked_default');
}
