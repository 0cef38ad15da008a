interface EmployeeName {
  readonly employeeFullName?: string;
  readonly employeeFirstName?: string;
  readonly employeeMiddleName?: string;
  readonly employeeLastName?: string;
}

/** Matches names in Chinese, Japanese or Korean script, which begin with the family name. */
const familyNameFirst = /^[\p{sc=Han}\p{sc=Hangul}\p{sc=Hiragana}\p{sc=Katakana}ー\s]+$/u;

export function fullName(employee: EmployeeName): string {
  if (employee.employeeFullName) return employee.employeeFullName;
  const { employeeFirstName, employeeMiddleName, employeeLastName } = employee;
  const names = [employeeFirstName, employeeMiddleName, employeeLastName].filter(Boolean);
  const inOrder = familyNameFirst.test(names.join(' ')) ? names.reverse() : names;
  return inOrder.join(' ').trim();
}
