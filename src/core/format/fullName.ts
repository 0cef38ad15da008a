interface EmployeeName {
  readonly employeeFullName?: string;
  readonly employeeFirstName?: string;
  readonly employeeMiddleName?: string;
  readonly employeeLastName?: string;
}

/** Chinese, Japanese and Korean, as written by those who put the family's name first. */
const familyNameFirst = /^[\p{sc=Han}\p{sc=Hangul}\p{sc=Hiragana}\p{sc=Katakana}ー\s]+$/u;

/** The name as the service writes it; else the names that are there, with a blank between them. */
export function fullName(employee: EmployeeName): string {
  if (employee.employeeFullName) return employee.employeeFullName;
  const { employeeFirstName, employeeMiddleName, employeeLastName } = employee;
  const names = [employeeFirstName, employeeMiddleName, employeeLastName].filter(Boolean);
  const inOrder = familyNameFirst.test(names.join(' ')) ? names.reverse() : names;
  return inOrder.join(' ').trim();
}
