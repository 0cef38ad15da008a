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

export function BudgetActions({ budget, close }: BudgetActionsProps) {
  const pointsName = usePointsName();
  const incomingAction = incomingPointsAction(budget);
  const outgoingAction = outgoingPointsAction(budget);
  const icon = incomingAction.label === 'add_coins' ? addCircleOutline : chatboxEllipsesOutline;
  const run = (action: keyof typeof budgetActions) => budgetActions[action](budget, close);
  return (
    <div className={styles.actions}>
      <button type="button" className={styles.action} onClick={() => run(incomingAction.action)}>
        <Icon icon={icon} />
        {text(incomingAction.label, pointsName)}
      </button>
      <button type="button" className={styles.action} onClick={() => run(outgoingAction.action)}>
        <Icon icon={paperPlaneOutline} flipRtl />
        {outgoingAction.label === 'share_coins'
          ? text(outgoingAction.label, pointsName)
          : text(outgoingAction.label)}
      </button>
    </div>
  );
}

type BudgetAction = (budget: OpenBudget, close: CloseFunction) => unknown;

const budgetActions = {
  async addPoints(known, close) {
    const page = AppRouteInfo.addPointsPage({ budgetId: String(known.budgetId), known });
    if (await appNavigator().push(page)) close();
  },
  async requestPoints(known, close) {
    const page = AppRouteInfo.requestPointsPage({ budgetId: String(known.budgetId), known });
    if (await appNavigator().push(page)) close();
  },
  sharePoints(known) {
    const budgetId = String(known.budgetId);
    return appNavigator().push(AppRouteInfo.sharePointsUserListPage({ budgetId, known }));
  },
  showEmptyBudget: () => appNavigator().showErrorSnackBar(text('budget_does_not_point_share')),
  showAutomatedBudget() {
    const message = text('points_restricted_for_automated_budget');
    const notice = { message, mainButtonTitle: text('ok') };
    return appNavigator().showDialog(AppPopupInfo.alertDialog(notice));
  },
  showWebsiteOnly: () => openSheet((close) => <ActionNotAvailableView onClose={close} />),
} satisfies Record<string, BudgetAction>;
