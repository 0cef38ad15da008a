import { addCircleOutline, chatboxEllipsesOutline, paperPlaneOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import { AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { openSheet } from '#/navigation/openSheet';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { Icon } from '#/views/art/Icon';
import { usePointsName } from '#/views/format/usePointsName';
import { ActionNotAvailableView } from '#/views/popup/ActionNotAvailableView';
import styles from './BudgetActions.module.css';
import { incomingPointsAction, outgoingPointsAction } from './budgetActions';

interface BudgetActionsProps {
  readonly budget: OpenBudget;
  readonly close: CloseFunction;
}

/** How points come into the budget, and how they leave it. */
export function BudgetActions({ budget, close }: BudgetActionsProps) {
  const pointsName = usePointsName();
  const first = incomingPointsAction(budget);
  const share = outgoingPointsAction(budget);
  const icon = first.label === 'add_coins' ? addCircleOutline : chatboxEllipsesOutline;
  const lead = (leadsTo: keyof typeof budgetActions) => budgetActions[leadsTo](budget, close);
  return (
    <div className={styles.actions}>
      <button type="button" className={styles.action} onClick={() => lead(first.leadsTo)}>
        <Icon icon={icon} />
        {text(first.label, pointsName)}
      </button>
      <button type="button" className={styles.action} onClick={() => lead(share.leadsTo)}>
        <Icon icon={paperPlaneOutline} flipRtl />
        {share.label === 'share_coins' ? text(share.label, pointsName) : text(share.label)}
      </button>
    </div>
  );
}

type BudgetAction = (budget: OpenBudget, close: CloseFunction) => unknown;

const budgetActions = {
  async adding(known, close) {
    const page = AppRouteInfo.addPointsPage({ budgetId: String(known.budgetId), known });
    if (await appNavigator().push(page)) close();
  },
  async requesting(known, close) {
    const page = AppRouteInfo.requestPointsPage({ budgetId: String(known.budgetId), known });
    if (await appNavigator().push(page)) close();
  },
  sharing(known) {
    const budgetId = String(known.budgetId);
    return appNavigator().push(AppRouteInfo.sharePointsUserListPage({ budgetId, known }));
  },
  nothing: () => appNavigator().showErrorSnackBar(text('budget_does_not_point_share')),
  waiting() {
    const message = text('points_restricted_for_automated_budget');
    const notice = { message, mainButtonTitle: text('ok') };
    return appNavigator().showDialog(AppPopupInfo.alertDialog(notice));
  },
  website: () => openSheet((close) => <ActionNotAvailableView onClose={close} />),
} satisfies Record<string, BudgetAction>;
