import type { Company } from '../company';
import { people } from './people';
import type { Person } from './person';

/** Returns people whose account is paused, such as during parental leave. */
export const getInactivePeople = (company: Company): readonly Person[] =>
  people(company).all.filter(({ id }) => id % 97 === 96);
