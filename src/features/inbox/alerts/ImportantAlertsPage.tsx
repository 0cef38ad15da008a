import { useState } from 'react';
import { text } from '#/messages/text';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { AppPagedListView } from '#/views/list/AppPagedListView';
import { LoadingPlaceholderList } from '#/views/loading/LoadingPlaceholderList';
import { NoResultView } from '#/views/loading/NoResultView';
import { AlertRow } from './AlertRow';
import { SwipeToArchive } from './SwipeToArchive';
import { useAlerts } from './useAlerts';

/** Lists recommended actions: those that are pending, and those that the user has archived. */
export function ImportantAlertsPage() {
  const [tab, setTab] = useState<'pending' | 'reviewed'>('pending');
  const alerts = useAlerts(tab);
  return (
    <AppScaffold
      title={text('home_important_alerts')}
      tabs={{
        labels: { pending: text('pending'), reviewed: text('reviewed') },
        selected: tab,
        onSelect: setTab,
      }}
      onRefresh={() => alerts[tab].refetch()}
    >
      <AppPagedListView
        key={tab}
        pagination={alerts[tab]}
        loading={<LoadingPlaceholderList tile="avatarAndTwoThinBars" count={5} />}
        empty={<NoResultView list="alerts" />}
      >
        {(alert) => {
          if (tab === 'reviewed') return <AlertRow alert={alert} />;
          const archiving = {
            isArchived: alerts.isArchived(alert),
            onArchive: () => alerts.archive(alert),
          };
          return (
            <SwipeToArchive {...archiving}>
              <AlertRow alert={alert} {...archiving} />
            </SwipeToArchive>
          );
        }}
      </AppPagedListView>
    </AppScaffold>
  );
}
