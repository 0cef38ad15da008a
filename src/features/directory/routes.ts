import { lazyView, pages } from '#/navigation/pages/pageTable';

export const directoryPages = pages({
  employeeDirectoryScreen: {
    name: 'EmployeeDirectoryRoute',
    path: 'employeeDirectory',
    page: lazyView(() => import('./list/EmployeeDirectoryPage'), 'EmployeeDirectoryPage'),
  },
  searchEmployeePage: {
    name: 'SearchEmployeeRoute',
    path: 'employeeDirectory/search',
    page: lazyView(() => import('./search/EmployeeSearchPage'), 'EmployeeSearchPage'),
  },
  employeeOrgChartPage: {
    name: 'EmployeeOrgChartRoute',
    path: 'employeeDirectory/:userId',
    needs: 'orgChart',
    title: 'employee_directory',
    page: lazyView(() => import('./chart/OrgChartPage'), 'OrgChartPage'),
  },
});
