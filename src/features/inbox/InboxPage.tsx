import { useState } from 'react';
import { text } from '#/messages/text';
import type { NotificationsTab } from '#/models/enumerations';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { SwipeTabs } from '#/views/small/SwipeTabs';
import { CelebrationRow } from './celebrations/CelebrationRow';
import { NotificationRow } from './notifications/NotificationRow';
import { NotificationsMenu } from './notifications/NotificationsMenu';
import { SurveyInviteRow } from './surveys/SurveyInviteRow';
import { useInbox } from './useInbox';

type Tab = NotificationsTab['name'];

const loadingPlaceholders = {
  loading: <LoadingPlaceholderList tile="avatarAndTwoThinBars" />,
  empty: <NoResultView list="inbox" />,
};

/** Shows notifications and celebrations, or only celebrations if the user wants to congratulate someone. */
export function InboxPage({ isForWishes, notificationsTab }: PageProps<'allInboxPage'>) {
  const celebrations = {
    birthday: text('birthday'),
    workAnniversary: text('work_anniversary_'),
    newHires: text('home_new_joiners'),
  };
  const labels: Partial<Record<Tab, string>> = isForWishes
    ? celebrations
    : { all: text('all'), surveyInvites: text('surveyInvite'), ...celebrations };
  const [tab, setTab] = useState<Tab>(notificationsTab?.name ?? (isForWishes ? 'birthday' : 'all'));
  const inbox = useInbox(tab);
  return (
    <AppScaffold
      topBar={
        <CommonAppBar
          title={text(isForWishes ? 'home_wish_someone' : 'notifications')}
          action={tab === 'all' && <NotificationsMenu />}
        />
      }
      tabs={{
        labels: labels as Record<Tab, string>,
        selected: tab,
        onSelect: setTab,
        isScrollable: true,
      }}
      onRefresh={() => inbox[tab].refetch()}
    >
      <SwipeTabs names={Object.keys(labels) as Tab[]} selected={tab} onSelect={setTab} />
      {tab === 'all' ? (
        <AppPagedListView {...loadingPlaceholders} key={tab} pagination={inbox.all}>
          {(notification) => <NotificationRow notification={notification} />}
        </AppPagedListView>
      ) : tab === 'surveyInvites' ? (
        <AppPagedListView {...loadingPlaceholders} key={tab} pagination={inbox[tab]}>
          {(invite) => <SurveyInviteRow invite={invite} />}
        </AppPagedListView>
      ) : (
        <AppPagedListView {...loadingPlaceholders} key={tab} pagination={inbox[tab]}>
          {(celebration) => <CelebrationRow celebration={celebration} />}
        </AppPagedListView>
      )}
    </AppScaffold>
  );
}
