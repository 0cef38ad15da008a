import { inOnePage } from '#/core/paging/inOnePage';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import { useFollow } from '#/core/state/useFollow';
import { useGuard } from '#/core/state/useGuard';
import type { NotificationsTab } from '#/models/enumerations';
import { notificationUpdates } from '#/models/notifications/notificationUpdates';
import { getNotifications } from '#/models/notifications/operations';
import { birthdays, newHires, workAnniversaries } from './celebrations/celebrations';
import { fetchSurveyInvites } from './surveys/fetchSurveyInvites';

type Tab = NotificationsTab['name'];

/** The lists of all tabs. Each keeps what it had while it loads the latest. */
export function useInbox(tab: Tab) {
  const on = (own: Tab) => ({ isReady: tab === own });
  const surveyInvites = usePagedQuery(surveys, undefined, {
    ...on('surveyInvites'),
    idOf: ({ surveyId }) => surveyId,
  });
  // An answered survey leaves the invitations.
  const guard = useGuard();
  useFollow(notificationUpdates, {
    reload: () => guard(() => surveyInvites.refetch()),
  });
  return {
    all: usePagedQuery(getNotifications, undefined, { ...on('all'), follows: notificationUpdates }),
    surveyInvites,
    birthday: usePagedQuery(birthdays, undefined, on('birthday')),
    workAnniversary: usePagedQuery(workAnniversaries, undefined, on('workAnniversary')),
    newHires: usePagedQuery(newHires, undefined, on('newHires')),
  };
}

const surveys = inOnePage(fetchSurveyInvites);
