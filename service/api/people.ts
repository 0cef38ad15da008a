import { EmployeeDetailDataModel, UserDetailsDataNetwork } from '#/models/people/replies';
import type { Company } from '../company/company';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import type { Context } from './operation';

type Media = Pick<Context, 'media'>;

/** What every reply that names a colleague says about them. */
export const namedFieldsOf = (person: Person, { media }: Media) => ({
  employeeUserId: person.id,
  employeeFirstName: person.firstName,
  employeeMiddleName: person.middleName,
  employeeLastName: person.lastName,
  employeeEmail: person.email,
  profileImageDp: media(person.picture),
});

const placedFieldsOf = (person: Person) => ({
  departmentName: person.department,
  designationName: person.designation,
  accessRoleName: person.role,
  employeeStatus: 1,
});

/** A colleague as most replies carry them. */
export const userDetailsOf = (person: Person, context: Media) =>
  new UserDetailsDataNetwork({
    ...namedFieldsOf(person, context),
    ...placedFieldsOf(person),
    employeeFullName: person.fullName,
  });

/** A colleague to choose from a list. */
export const employeeOf = (person: Person, context: Media) =>
  new EmployeeDetailDataModel({
    ...namedFieldsOf(person, context),
    ...placedFieldsOf(person),
    employeeEntityId: entityIdOf(person),
  });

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
