import type { Company } from '../company';
import { people } from './people';
import type { Person } from './person';
import { isDayVisible, type PersonalDay } from './visible-days';

/** The next birthday or work anniversary of a person. */
interface Occasion {
  readonly person: Person;
  readonly date: Date;
  /** The age or the number of years in the company on that date. */
  readonly years: number;
}

/** Returns the birthdays or work anniversaries of the next days, including today, in order. */
export function listOccasions(company: Company, dayKind: PersonalDay, days: number): Occasion[] {
  const today = new Date();
  today.setHours(0, 0, 0, 0);
  const end = new Date(today);
  end.setDate(end.getDate() + days);
  return people(company)
    .all.filter((person) => isDayVisible(company, person, dayKind))
    .map((person) => {
      const firstDate = person[dayKind];
      const date = new Date(today.getFullYear(), firstDate.getMonth(), firstDate.getDate());
      if (date < today) date.setFullYear(date.getFullYear() + 1);
      return { person, date, years: date.getFullYear() - firstDate.getFullYear() };
    })
    .filter(({ date, years }) => date < end && years > 0)
    .sort((a, b) => a.date.getTime() - b.date.getTime());
}

/** Returns people who joined in the last 30 days, newest first. */
export function listNewJoiners(company: Company): readonly Person[] {
  const monthAgo = new Date(Date.now() - 30 * 86_400_000);
  return people(company)
    .all.filter((person) => person.joined > monthAgo && isDayVisible(company, person, 'joined'))
    .sort((a, b) => b.joined.getTime() - a.joined.getTime());
}
