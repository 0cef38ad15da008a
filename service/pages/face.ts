import { initialsOf, tintOf } from '#/views/media/initials';
import type { Call } from '../call';
import type { Person } from '../company/people/person';
import { escapeText } from '../markup';
import { storedPicture } from './storedPicture';

/** The number of color pairs for people without a photo. */
const TINTS = 6;

export const initialsAndTint = ({ fullName }: Person) => ({
  initials: initialsOf(fullName),
  tint: tintOf(fullName, TINTS),
});

/** Returns a person's photo or initials in a circle. */
export function face(call: Call, person: Person): string {
  if (person.picture) {
    return `<img class="face" src="${storedPicture(call, person.picture)}" alt="">`;
  }
  const { initials, tint } = initialsAndTint(person);
  return `<span class="face" data-tint="${tint}" aria-hidden="true">${escapeText(initials)}</span>`;
}
