import type { Company } from '../company';
import { people } from './people';
import type { Person } from './person';

/** Those whose account rests, such as while they are at home with a small child. */
export const away = (company: Company): readonly Person[] =>
  people(company).all.filter(({ id }) => id % 97 === 96);
