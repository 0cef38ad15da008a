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
import { type Chart, type ChartPerson, chartCenteredOn } from './orgChart';

/**
 * A colleague with their manager, peers and reportees. Pressing the end of a card brings that person into
 * the centre.
 */
export function OrgChartPage({ userId }: PageProps<'employeeOrgChartPage'>) {
  const [centre, setCentre] = useState(decodeUserId(userId));
  const [expected, setExpected] = useState<Chart>();
  const { value, isLoading, loadFailure, reload } = useQuery(fetchOrgHierarchy, centre);
  const chart = value ?? expected;
  const Failed = chart ? NextPageError : FirstPageError;
  const missing = isLoading ? (
    <PageLoadingIndicator />
  ) : (
    <Failed failure={loadFailure} onRetry={() => void reload()} />
  );

  const moveTo = (person: ChartPerson) => {
    if (chart) setExpected(chartCenteredOn(person, centre, chart));
    setCentre(String(person.userId));
  };
  const search = () => void appNavigator().push(AppRouteInfo.searchEmployeePage());
  return (
    <AppScaffold
      background="canvas"
      topBar={<CommonAppBar title={text('employee_directory')} onSearch={search} />}
    >
      {chart ? (
        <OrgChart chart={chart} centre={centre} missing={missing} onCentre={moveTo} />
      ) : (
        missing
      )}
    </AppScaffold>
  );
}
