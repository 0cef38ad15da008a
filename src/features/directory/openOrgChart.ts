import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';

export function openOrgChart(userId: string): void {
  void appNavigator().push(AppRouteInfo.employeeOrgChartPage({ userId }));
}
