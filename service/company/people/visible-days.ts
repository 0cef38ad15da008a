import type { Company } from '../company';
import type { Person } from './person';
import { profiles } from './profiles';

/** Dates that are celebrated each year. */
export type PersonalDay = 'born' | 'joined';

const visibilitySettings = { born: 'birthday', joined: 'firstDay' } as const;

/** Whether a person shows this date on their profile. If not, the backend announces it nowhere. */
export const isDayVisible = (company: Company, person: Person, day: PersonalDay) =>
  profiles(company)(person).visibleFields[visibilitySettings[day]];
