import type { Context } from '../api/operation';
import { encodedIdOf } from '../api/people';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { theCompany } from '../company/posts/post';

/** Returns the fields that posts and comments need of a person. */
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

/** Returns the author of a post or comment, or `undefined` if the person has left the company. */
export function authorOf({ authorId }: { readonly authorId: number }, context: Context) {
  const { company, media } = context;
  if (authorId === theCompany) {
    // The app recognizes this email address, and doesn't open a profile for it.
    const email = `em@${company.domain}`;
    return { avatar: media('logo-mark.svg'), name: company.name, userId: '', email };
  }
  const person = people(company).find(authorId);
  return person && cardOf(person, context);
}
