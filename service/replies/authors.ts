import type { OperationContext } from '../api/operation';
import { encodeId } from '../api/people';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { COMPANY_AUTHOR_ID } from '../company/posts/post';

/** Returns the fields that posts and comments need of a person. */
export const toPersonCard = (person: Person, { mediaUrl }: Pick<OperationContext, 'mediaUrl'>) => ({
  avatar: mediaUrl(person.picture),
  name: person.fullName,
  userId: encodeId(person),
  designationName: person.designation,
  departmentName: person.department,
  email: person.email,
  employeeFullName: person.fullName,
  employeeFirstName: person.firstName,
});

/** Returns the author of a post or comment, or `undefined` if the person has left the company. */
export function findAuthor({ authorId }: { readonly authorId: number }, context: OperationContext) {
  const { company, mediaUrl } = context;
  if (authorId === COMPANY_AUTHOR_ID) {
    // The app recognizes this email address, and doesn't open a profile for it.
    const email = `em@${company.domain}`;
    return { avatar: mediaUrl('logo-mark.svg'), name: company.name, userId: '', email };
  }
  const person = people(company).find(authorId);
  return person && toPersonCard(person, context);
}
