import type { Company } from '../company';
import type { Person } from './person';
import { profiles } from './profiles';

/** Dates that are celebrated each year. */
export type Day = 'born' | 'joined';

const switches = { born: 'birthday', joined: 'firstDay' } as const;

/** Whether a person shows this date on their profile. If not, the backend announces it nowhere. */
export const isKnown = (company: Company, person: Person, day: Day) =>
  profiles(company)(person).shown[switches[day]];
