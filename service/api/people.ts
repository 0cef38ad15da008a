import { EmployeeDetailDataModel, UserDetailsDataNetwork } from '#/models/people/replies';
import type { Company } from '../company/company';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import type { Context } from './operation';

type Media = Pick<Context, 'media'>;

/** All that replies say of a colleague: each takes what it has a field for. */
export const employeeFields = (person: Person, { media }: Media) => ({
  employeeUserId: person.id,
  employeeEntityId: entityIdOf(person),
  employeeFirstName: person.firstName,
  employeeMiddleName: person.middleName,
  employeeLastName: person.lastName,
  employeeFullName: person.fullName,
  employeeEmail: person.email,
  employeeStatus: 1,
  profileImageDp: media(person.picture),
  departmentName: person.department,
  designationName: person.designation,
  accessRoleName: person.role,
});

/** A colleague as most replies carry them. */
export const userDetailsOf = (person: Person, context: Media) =>
  new UserDetailsDataNetwork(employeeFields(person, context));

/** A colleague to choose from a list. */
export const employeeOf = (person: Person, context: Media) =>
  new EmployeeDetailDataModel(employeeFields(person, context));

/** The person's place in the company's books, which budgets and the directory name beside the id. */
export const entityIdOf = ({ id }: Person) => `entity-${id}`;

/** The id in the form that celebrations and links carry. */
export const encodedIdOf = ({ id }: Person) => Buffer.from(String(id)).toString('base64');

/** Finds a person by an id that is sent as a number, as decimal text or as Base64 of it. */
export function personWith(company: Company, id: unknown): Person | undefined {
  const text = String(id ?? '');
  const plain = /^\d+$/.test(text) ? text : Buffer.from(text, 'base64').toString();
  return people(company).find(Number(plain));
}
