import { EmployeeDetailDataModel, UserDetailsDataNetwork } from '#/models/people/replies';
import type { Company } from '../company/company';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import type { OperationContext } from './operation';

type MediaContext = Pick<OperationContext, 'mediaUrl'>;

/** All fields of a colleague. Each record takes those that it declares. */
export const employeeFields = (person: Person, { mediaUrl }: MediaContext) => ({
  employeeUserId: person.id,
  employeeEntityId: entityIdOf(person),
  employeeFirstName: person.firstName,
  employeeMiddleName: person.middleName,
  employeeLastName: person.lastName,
  employeeFullName: person.fullName,
  employeeEmail: person.email,
  employeeStatus: 1,
  profileImageDp: mediaUrl(person.picture),
  departmentName: person.department,
  designationName: person.designation,
  accessRoleName: person.role,
});

export const userDetailsOf = (person: Person, context: MediaContext) =>
  new UserDetailsDataNetwork(employeeFields(person, context));

export const toEmployee = (person: Person, context: MediaContext) =>
  new EmployeeDetailDataModel(employeeFields(person, context));

/** A second id, which budgets and the directory use for a person. */
export const entityIdOf = ({ id }: Person) => `entity-${id}`;

/** The Base64 form of the id, which celebrations and links use. */
export const encodeId = ({ id }: Person) => Buffer.from(String(id)).toString('base64');

/** Finds a person by an id, which may be a number, a decimal string or its Base64 form. */
export function findPerson(company: Company, id: unknown): Person | undefined {
  const text = String(id ?? '');
  const decodedId = /^\d+$/.test(text) ? text : Buffer.from(text, 'base64').toString();
  return people(company).find(Number(decodedId));
}
