import type { Context } from '../api/operation';
import { encodedIdOf } from '../api/people';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { theCompany } from '../company/posts/post';

/** A colleague as posts and comments name them. */
export const cardOf = (person: Person, { media }: Pick<Context, 'media'>) => ({
  avatar: media(person.picture),
  name: person.fullName,
  userId: encodedIdOf(person),
  designationName: person.designation,
  departmentName: person.department,
  email: person.email,
  employeeFullName: person.fullName,
  employeeFirstName: person.firstName,
});

/** The author of a post or comment; undefined for people who have left. */
export function authorOf({ authorId }: { readonly authorId: number }, context: Context) {
  const { company, media } = context;
  if (authorId === theCompany) {
    // The address by which the app knows that there is no profile to open.
    const email = `em@${company.domain}`;
    return { avatar: media('logo-mark.svg'), name: company.name, userId: '', email };
  }
  const person = people(company).find(authorId);
  return person && cardOf(person, context);
}
