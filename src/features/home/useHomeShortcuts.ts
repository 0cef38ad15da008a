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
import { text } from '#/messages/text';
import { useFilterPermitted } from '#/models/access/permissions';
import { currentTime, useClock } from '#/views/format/clock';

export function useHomeShortcuts() {
  const month = useClock(() => formatTime(new Date(currentTime()), 'MMM yyyy', 'en'));
  return useFilterPermitted([
    { icon: alertCircleOutline, title: text('home_important_alerts'), route: '/importantAlerts' },
    { icon: linkOutline, title: text('home_quick_links'), route: '/quickLinks' },
    {
      icon: peopleOutline,
      title: text('home_employee_directory'),
      route: '/employeeDirectory',
      needs: 'directoryEntry',
    },
    { icon: personAddOutline, title: text('home_new_joiners'), route: '/newJoiners' },
    { icon: giftOutline, title: text('home_birthdays_today'), route: '/birthdays' },
    { icon: ribbonOutline, title: text('home_work_anniversary'), route: '/workAnniversary' },
    {
      icon: trophyOutline,
      title: text('home_leaderboard', month),
      route: '/leaderboard',
      needs: 'leaderboardEntry',
    },
  ]);
}
