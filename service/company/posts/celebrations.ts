import { type Company, daysBefore } from '../company';
import { groups } from '../groups/groups';
import { people } from '../people/people';
import type { Person } from '../people/person';
import type { Random } from '../random';
import type { PostKind } from './post';
import { richText } from './rich-text';
import type { Write } from './writing';

/** The posts that the service itself makes, each morning and each month, for half a year back. */
export function celebrations(company: Company, random: Random, write: Write): void {
  const { all } = people(company);
  const { everyone } = groups(company);
  const chief = all[0] as Person;

  const celebrate = (
    kind: PostKind,
    date: Date,
    text: string,
    whom: readonly Person[],
    years?: number,
  ) => {
    if (whom.length === 0) return;
    const artwork = `artwork/${kind}.svg`;
    const ids = whom.map((person) => person.id);
    write(kind, everyone, chief, date, richText(text), { people: ids, artwork, years });
  };

  for (let days = 0; days < 180; days++) {
    const date = daysBefore(company, days);
    const isThisDay = (other: Date) =>
      other.getMonth() === date.getMonth() && other.getDate() === date.getDate();

    const born = all.filter((person) => isThisDay(person.born));
    celebrate('today_birthday', date, 'Happy birthday!', born);

    const started = all.filter((person) => isThisDay(person.joined));
    const yearsOf = (person: Person) => date.getFullYear() - person.joined.getFullYear();
    for (const years of new Set(started.map(yearsOf))) {
      const whom = started.filter((person) => yearsOf(person) === years);
      if (years === 0) celebrate('new_joinee_v2', date, 'Welcome to the team!', whom);
      if (years > 0) celebrate('today_work_anniversary', date, 'Thank you!', whom, years);
    }

    if (date.getDate() === 1) {
      celebrate('leaderboard', date, 'They thanked the most colleagues.', random.some(all, 3));
    }
  }
}
