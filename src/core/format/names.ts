interface EmployeeName {
  readonly employeeFullName?: string;
  readonly employeeFirstName?: string;
  readonly employeeMiddleName?: string;
  readonly employeeLastName?: string;
}

/**
 * The name as the service writes it, since some put the family's first; else first, middle and last name
 * with a blank between those that are there.
 */
export function fullNameOf(employee: EmployeeName): string {
  if (employee.employeeFullName) return employee.employeeFullName;
  return [employee.employeeFirstName, employee.employeeMiddleName, employee.employeeLastName]
    .filter(Boolean)
    .join(' ')
    .trim();
}
