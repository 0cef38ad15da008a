interface EmployeeName {
  readonly employeeFirstName?: string;
  readonly employeeMiddleName?: string;
  readonly employeeLastName?: string;
}

/** First, middle and last name with a blank between those that are there. */
export function fullNameOf(employee: EmployeeName): string {
  return [employee.employeeFirstName, employee.employeeMiddleName, employee.employeeLastName]
    .filter(Boolean)
    .join(' ')
    .trim();
}
