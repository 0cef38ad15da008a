/*
 * Defines the rows of the side menu as data, in the order in which they are shown.
 * `SideMenuContent` filters the account items by permission but renders the settings items as they
 * are, so `needs` would have no effect on the latter.
 */
import {
  documentTextOutline,
  helpCircleOutline,
  logOutOutline,
  peopleOutline,
  receiptOutline,
  ribbonOutline,
  settingsOutline,
  walletOutline,
} from 'ionicons/icons';
import type { MessageKey } from '#/messages/messageTable';
import type { Permission } from '#/models/access/permissions';

export interface SideMenuItem {
  readonly title: MessageKey;
  /**
   * Passed to `openPath` and also used as the React key of the row. `logout` is the one without a
   * leading slash.
   */
  readonly path: string;
  readonly icon: string;
  /**
   * Items without it are shown to everybody.
   */
  readonly needs?: Permission;
}

export const accountItems: readonly SideMenuItem[] = [
  { title: 'groups', path: '/myGroups', icon: peopleOutline, needs: 'groups' },
  { title: 'past_recognitions', path: '/appreciations', icon: ribbonOutline, needs: 'awards' },
  { title: 'my_budgets', path: '/myBudgets', icon: walletOutline, needs: 'budgets' },
  { title: 'order_history', path: '/orderHistory', icon: receiptOutline },
  { title: 'account_statement', path: '/accountStatement', icon: documentTextOutline },
];

export const settingsItems: readonly SideMenuItem[] = [
  { title: 'settings', path: '/account', icon: settingsOutline },
  { title: 'help_center', path: '/helpCenter', icon: helpCircleOutline },
  { title: 'logout', path: 'logout', icon: logOutOutline },
];
