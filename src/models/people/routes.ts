import { text } from '#/core/records/fields';

export const peopleRoutes = {
  employeeDirectoryScreen: {},
  employeeOrgChartPage: { userId: text() },
  searchEmployeePage: {},
};
