import { lazily, pages } from '#/navigation/pages/pageTable';

export const directoryPages = pages({
  employeeDirectoryScreen: {
    name: 'EmployeeDirectoryRoute',
    address: 'employeeDirectory',
    page: lazily(() => import('./list/EmployeeDirectoryPage'), 'EmployeeDirectoryPage'),
  },
  searchEmployeePage: {
    name: 'SearchEmployeeRoute',
    address: 'employeeDirectory/search',
    page: lazily(() => import('./search/EmployeeSearchPage'), 'EmployeeSearchPage'),
  },
  employeeOrgChartPage: {
    name: 'EmployeeOrgChartRoute',
    address: 'employeeDirectory/:userId',
    needs: 'orgChart',
    title: 'employee_directory',
    page: lazily(() => import('./chart/OrgChartPage'), 'OrgChartPage'),
  },
});
