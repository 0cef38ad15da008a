/*
 * Maps people pages to their parameters; only `employeeOrgChartPage` needs one.
 */
import { string } from '#/core/records/fields';

export const peopleRoutes = {
  employeeDirectoryScreen: {},
  employeeOrgChartPage: { userId: string() },
  searchEmployeePage: {},
};
