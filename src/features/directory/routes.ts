import { lazyView, pages } from '#/navigation/pages/pageTable';

export const directoryPages = pages({
  employeeDirectoryScreen: {
    name: 'EmployeeDirectoryRoute',
    address: 'employeeDirectory',
    page: lazyView(() => import('./list/EmployeeDirectoryPage'), 'EmployeeDirectoryPage'),
  },
  searchEmployeePage: {
    name: 'SearchEmployeeRoute',
    address: 'employeeDirectory/search',
    page: lazyView(() => import('./search/EmployeeSearchPage'), 'EmployeeSearchPage'),
  },
  employeeOrgChartPage: {
    name: 'EmployeeOrgChartRoute',
    address: 'employeeDirectory/:userId',
    needs: 'orgChart',
    title: 'employee_directory',
    page: lazyView(() => import('./chart/OrgChartPage'), 'OrgChartPage'),
  },
});
