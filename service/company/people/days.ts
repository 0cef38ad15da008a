import type { Company } from '../company';
import type { Person } from './person';
import { profiles } from './profiles';

/** The days of a person that come back each year. */
export type Day = 'born' | 'joined';

const switches = { born: 'birthday', joined: 'firstDay' } as const;

/** Whether colleagues may know the day: what a profile hides is announced nowhere else either. */
export const isKnown = (company: Company, person: Person, day: Day) =>
  profiles(company)(person).shown[switches[day]];
