import { inOnePage } from '#/core/paging/inOnePage';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import type { Followed } from '#/core/state/updates';
import type { NotificationsTab } from '#/models/enumerations';
import type { SurveyInviteModel } from '#/models/home/records';
import { notificationUpdates } from '#/models/notifications/notificationUpdates';
import { getNotifications } from '#/models/notifications/operations';
import {
  birthdays,
  type Celebration,
  newHires,
  workAnniversaries,
} from './celebrations/celebrations';
import { fetchSurveyInvites } from './surveys/fetchSurveyInvites';

type Tab = NotificationsTab['name'];

/** The lists of all tabs. Each keeps what it had while it loads the latest. */
export function useInbox(tab: Tab) {
  const on = (own: Tab) => ({ isReady: tab === own });
  const daysOn = (own: Tab) => ({
    ...on(own),
    idOf: ({ person, group }: Celebration) => `${person.id} ${group}`,
  });
  return {
    all: usePagedQuery(getNotifications, undefined, { ...on('all'), follows: notificationUpdates }),
    surveyInvites: usePagedQuery(surveys, undefined, {
      ...on('surveyInvites'),
      follows: invitations,
    }),
    birthday: usePagedQuery(birthdays, undefined, daysOn('birthday')),
    workAnniversary: usePagedQuery(workAnniversaries, undefined, daysOn('workAnniversary')),
    newHires: usePagedQuery(newHires, undefined, daysOn('newHires')),
  };
}

const surveys = inOnePage(fetchSurveyInvites);

/** A survey that has been answered leaves them. */
const invitations: Followed<SurveyInviteModel> = {
  idOf: ({ surveyId }) => surveyId,
  follow: ({ reload }) => notificationUpdates.follow({ reload }),
};
