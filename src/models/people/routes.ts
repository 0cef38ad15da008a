import { text } from '#/core/records/fields';

export const peopleRoutes = {
  /** Shows in a sheet, above whatever the user is looking at. */
  userProfileSheet: { userId: text() },
  userRewardRecognitionsPage: { userId: text() },
  employeeDirectoryScreen: {},
  employeeOrgChartPage: { userId: text() },
  searchEmployeePage: {},
};
