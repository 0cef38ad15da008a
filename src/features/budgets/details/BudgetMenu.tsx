import { IonButton } from '@ionic/react';
import { createOutline, ellipsisVertical, trashOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { OpenBudget } from '#/models/budgets/openBudget';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { chooseOption } from '#/navigation/chooseOption';
import type { CloseFunction } from '#/navigation/pages/pageTable';
import { Icon } from '#/views/art/Icon';

interface BudgetMenuProps {
  readonly budget: OpenBudget;
  readonly close: CloseFunction;
  readonly onDelete: () => unknown;
}

/** The actions that only the owner of a budget can use. */
export function BudgetMenu({ budget, close, onDelete }: BudgetMenuProps) {
  const budgetId = String(budget.budgetId);
  const editBudget = async () => {
    if (await appNavigator().push(AppRouteInfo.editBudgetPage({ budgetId }))) close();
  };
  const openMenu = async () => {
    const selectedOption = await chooseOption([
      { label: 'edit_budget', icon: createOutline, act: editBudget },
      { label: 'delete', icon: trashOutline, act: onDelete },
    ]);
    await selectedOption?.act();
  };
  return (
    <IonButton aria-label={text('more_options')} onClick={openMenu}>
      <Icon slot="icon-only" icon={ellipsisVertical} />
    </IonButton>
  );
}
