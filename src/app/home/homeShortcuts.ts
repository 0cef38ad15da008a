/*
 * Builds the home page's shortcuts from a fixed table of icon, title, route and, for some rows, a
 * menu entry that the stored `aclMenuList` must contain.
 */
import {
  alertCircleOutline,
  giftOutline,
  linkOutline,
  peopleOutline,
  personAddOutline,
  ribbonOutline,
  trophyOutline,
} from 'ionicons/icons';
import { formatTime } from '#/core/format/dates';
import { preferences } from '#/core/preferences/preferences';
import { text } from '#/messages/text';

/** The ways that lead on from the home page, as far as the user's company has opened them. */
export function buildHomeShortcuts(today = new Date()) {
  const menu = preferences().get('aclMenuList');
  // The month is formatted in English whatever the app's language is.
  const month = formatTime(today, 'MMM yyyy', 'en');
  const shortcuts = [
    [alertCircleOutline, text('home_important_alerts'), '/importantAlerts'],
    [linkOutline, text('home_quick_links'), '/quickLinks'],
    [peopleOutline, text('home_employee_directory'), '/employeeDirectory', 'menuName.orgchart'],
    [personAddOutline, text('home_new_joiners'), '/newJoiners'],
    [giftOutline, text('home_birthdays_today'), '/birthdays'],
    [ribbonOutline, text('home_work_anniversary'), '/workAnniversary'],
    [trophyOutline, text('home_leaderboard', month), '/leaderboard', 'menuName.leaderboard'],
  ] as const;
  // Rows without an entry always stay. With an empty menu, five of the seven rows remain, in the
  // table's order.
  return shortcuts
    .filter(([, , , entry]) => !entry || menu.includes(entry))
    .map(([icon, title, route]) => ({ icon, title, route }));
}
