import { useState } from 'react';
import { decodeUserId } from '#/core/format/userIds';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { fetchOrgHierarchy } from '#/models/people/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { FirstPageError, NextPageError, PageLoadingIndicator } from '#/views/list/listStates';
import { OrgChart } from './OrgChart';
import { type Chart, type ChartPerson, chartAround } from './orgChart';

/**
 * Shows a person with their manager, peers and reports. The button on a card selects that person.
 */
export function OrgChartPage({ userId }: PageProps<'employeeOrgChartPage'>) {
  const [selectedId, setSelectedId] = useState(decodeUserId(userId));
  const [preview, setPreview] = useState<Chart>();
  const { value, isLoading, loadFailure, reload } = useQuery(fetchOrgHierarchy, selectedId);
  const chart = value ?? preview;
  const Failed = chart ? NextPageError : FirstPageError;
  const placeholder = isLoading ? (
    <PageLoadingIndicator />
  ) : (
    <Failed failure={loadFailure} onRetry={() => void reload()} />
  );

  const selectPerson = (person: ChartPerson) => {
    if (chart) setPreview(chartAround(person, selectedId, chart));
    setSelectedId(String(person.userId));
  };
  const openSearch = () => void appNavigator().push(AppRouteInfo.searchEmployeePage());
  return (
    <AppScaffold
      background="canvas"
      topBar={<CommonAppBar title={text('employee_directory')} onSearch={openSearch} />}
    >
      {chart ? (
        <OrgChart
          chart={chart}
          selectedId={selectedId}
          placeholder={placeholder}
          onSelect={selectPerson}
        />
      ) : (
        placeholder
      )}
    </AppScaffold>
  );
}
