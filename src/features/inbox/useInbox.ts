/*
 * Provides one paged query for each tab of the inbox. All five hooks are called on every render,
 * as React requires, and `isReady` is true only for the selected tab. Notifications and survey
 * invites follow `notificationUpdates`; the celebration lists have no update channel.
 */
import { asSinglePage } from '#/core/paging/asSinglePage';
import { usePagedQuery } from '#/core/paging/usePagedQuery';
import type { ItemChannel } from '#/core/updates/updateChannel';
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

/** Loads the lists of all tabs. Each one keeps its items while it is refetched. */
export function useInbox(tab: Tab) {
  const tabOptions = (tabName: Tab) => ({ isReady: tab === tabName });
  const celebrationTabOptions = (tabName: Tab) => ({
    ...tabOptions(tabName),
    // The person alone isn't unique, since a colleague can be in two groups of a list. Id `Nw==`
    // in the group `Tomorrow` gives `Nw== Tomorrow`.
    idOf: ({ person, group }: Celebration) => `${person.id} ${group}`,
  });
  return {
    all: usePagedQuery(getNotifications, undefined, {
      ...tabOptions('all'),
      updatedBy: notificationUpdates,
    }),
    surveyInvites: usePagedQuery(loadSurveyInvites, undefined, {
      ...tabOptions('surveyInvites'),
      updatedBy: inviteUpdates,
    }),
    birthday: usePagedQuery(birthdays, undefined, celebrationTabOptions('birthday')),
    workAnniversary: usePagedQuery(
      workAnniversaries,
      undefined,
      celebrationTabOptions('workAnniversary'),
    ),
    newHires: usePagedQuery(newHires, undefined, celebrationTabOptions('newHires')),
  };
}

/**
 * Created once outside the hook, so that every render passes the same function.
 */
const loadSurveyInvites = asSinglePage(fetchSurveyInvites);

/** Refetches the invites after an update, because completed surveys are removed from the list. */
const inviteUpdates: ItemChannel<SurveyInviteModel> = {
  idOf: ({ surveyId }) => surveyId,
  // Passes on only the subscriber's `reload`, so updates of single notifications aren't applied to
  // invites, which are different records.
  subscribe: ({ reload }) => notificationUpdates.subscribe({ reload }),
};
