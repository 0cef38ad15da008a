import {
  documentTextOutline,
  helpCircleOutline,
  logOutOutline,
  receiptOutline,
  ribbonOutline,
  settingsOutline,
  walletOutline,
} from 'ionicons/icons';
import type { AppPreferences } from '#/core/preferences/appPreferences';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { SideMenuItem } from './records';

/** What the user has: recognitions, budgets, orders and points. */
export function accountItems(preferences: AppPreferences): readonly SideMenuItem[] {
  return [
    ...(preferences.get('award_access')
      ? [item('past_recognitions', '/appreciations', ribbonOutline)]
      : []),
    ...(preferences.get('budget_access') ? [item('my_budgets', '/myBudgets', walletOutline)] : []),
    item('order_history', '/orderHistory', receiptOutline),
    item('account_statement', '/accountStatement', documentTextOutline),
  ];
}

export function settingsItems(): readonly SideMenuItem[] {
  return [
    item('settings', '/account', settingsOutline),
    item('help_center', '/helpCenter', helpCircleOutline),
    item('logout', 'logout', logOutOutline),
  ];
}

const item = (title: MessageKey, path: string, icon: string) =>
  new SideMenuItem({ title: text(title), path, icon });
