import { getInitials, nameColorIndex } from '#/views/media/initials';
import type { Person } from '../company/people/person';
import { escapeText } from '../markup';
import type { RequestContext } from '../request-context';
import { storedPicture } from './stored-picture';

/** The number of color pairs for people without a photo. */
const TINTS = 6;

export const getInitialsAndColor = ({ fullName }: Person) => ({
  initials: getInitials(fullName),
  tint: nameColorIndex(fullName, TINTS),
});

/** Returns a person's photo or initials in a circle. */
export function avatar(context: RequestContext, person: Person): string {
  if (person.picture) {
    return `<img class="face" src="${storedPicture(context, person.picture)}" alt="">`;
  }
  const { initials, tint } = getInitialsAndColor(person);
  return `<span class="face" data-tint="${tint}" aria-hidden="true">${escapeText(initials)}</span>`;
}
