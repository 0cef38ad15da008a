/*
 * Builds the staff of a sample company from the top down: one chief, then for each department a
 * head, team leads and employees. Each hire goes through one inner function that works out name,
 * dates, email address and manager, and appends the person to a shared list. The position in that
 * list gives the id, and several rules choose special cases by the remainder of the id, so a
 * change in the hiring order moves those cases to other people.
 */
import { type Company, daysBeforeStart } from '../company';
import type { Random } from '../random';
import { departments } from './departments';
import { mainCharacters } from './main-characters';
import { type Culture, cultures, unusualNames } from './names';
import type { AccessRole, Gender, Person } from './person';

/** Creates all people, managers before their teams. */
export function hirePeople(company: Company, random: Random): Person[] {
  const people: Person[] = [];
  // A copy, because matches are spliced out below and the shared constant must stay complete for
  // the next call.
  const remainingPeople = [...mainCharacters];

  function hirePerson(department: string, designation: string, role: AccessRole, manager?: Person) {
    const id = people.length + 1;
    const index = remainingPeople.findIndex((person) => person.designation === designation);
    // Taking the colleague out means that a second hire with the same designation gets a random
    // name. Without the check for a negative index, `splice(-1, 1)` would remove the last entry.
    const [fixedPerson] = index < 0 ? [] : remainingPeople.splice(index, 1);
    const culture = random.pick(cultures);
    const gender = fixedPerson?.gender ?? random.pick(['female', 'male'] as const);
    const name = fixedPerson
      ? { firstName: fixedPerson.firstName, middleName: '', lastName: fixedPerson.lastName }
      : createName(culture, gender, id, random);
    const born = createBirthDate(company, id, random);
    const joined = fixedPerson?.isNew
      ? daysBeforeStart(company, 2)
      : createJoiningDate(company, id, role, random);
    const nameOrder = culture.familyFirst && !fixedPerson ? ['lastName', 'firstName'] : nameParts;
    const person: Person = {
      ...name,
      id,
      fullName: nameOrder
        .map((part) => name[part as keyof typeof name])
        .filter(Boolean)
        .join(' '),
      email: `${createMailName(name.firstName, name.lastName, id, Boolean(fixedPerson))}@${company.domain}`,
      department,
      designation,
      managerId: manager?.id,
      role,
      gender,
      signInMethod: fixedPerson?.signInMethod ?? 'password',
      country: fixedPerson ? 'GB' : culture.country,
      language: fixedPerson ? 'en' : culture.language,
      born: limitBirthDate(joined, born),
      joined,
      // Some people have no photo. The app shows their initials.
      picture: id % 6 === 5 ? '' : `people/${id}.svg`,
    };
    people.push(person);
    return person;
  }

  const chief = hirePerson('Executive Office', 'Chief Executive Officer', 'Super Admin');
  for (const { name, size, head, lead, roles } of departments) {
    const isPeople = name === 'People and Culture';
    const departmentHead = hirePerson(name, head, isPeople ? 'Super Admin' : 'Manager', chief);
    // `size` includes the head and the leads. For a size of 20, 19 / 9 rounds up to 3 leads, which
    // leaves 16 employees, and no lead gets more than 8.
    const leads = Array.from({ length: Math.ceil((size - 1) / 9) }, () =>
      hirePerson(name, lead, 'Manager', departmentHead),
    );
    // Deals out positions and leads in turn, so team sizes differ by at most one. If `roles` is
    // empty, `index % 0` is NaN and the lead's position is used.
    for (let index = 0; index < size - 1 - leads.length; index++) {
      hirePerson(
        name,
        roles[index % roles.length] ?? lead,
        'Employee',
        leads[index % leads.length],
      );
    }
  }
  return people;
}

const nameParts = ['firstName', 'middleName', 'lastName'];

function createName(culture: Culture, gender: Gender, id: number, random: Random) {
  // The ids 37, 74 and so on up to 185 take the unusual names in order. At 222 the index is 5,
  // past the end, so an ordinary name is drawn.
  const unusualName = id % 37 === 0 ? unusualNames[id / 37 - 1] : undefined;
  if (unusualName) {
    const [firstName, middleName, lastName] = unusualName;
    return { firstName, middleName, lastName };
  }
  return {
    firstName: random.pick(gender === 'female' ? culture.women : culture.men),
    middleName: '',
    lastName: random.pick(culture.families),
  };
}

/** Returns the part of an email address before the "@". It contains the id, because names may occur twice. */
function createMailName(firstName: string, lastName: string, id: number, isKnown: boolean): string {
  // NFD splits é into e and an accent, which the last replacement drops. The letters ø, ł, đ and ß
  // don't split, so they are replaced before it. Otherwise Weiß would become "wei" instead of
  // "weiss".
  const latin = [firstName, lastName].map((name) =>
    name
      .normalize('NFD')
      .replace(/ø/gi, 'o')
      .replace(/ł/gi, 'l')
      .replace(/đ/gi, 'd')
      .replace(/ß/g, 'ss')
      .replace(/[^a-z]/gi, '')
      .toLowerCase(),
  );
  // A name in Japanese script, for example, loses all its letters here. The id alone then tells
  // the addresses apart, as in "colleague.50".
  const name = latin.filter(Boolean).join('.') || 'colleague';
  return isKnown ? name : `${name}.${id}`;
}

/** Ensures that somebody has a birthday on the day when the local backend starts, and on most days after it. */
function createBirthDate(company: Company, id: number, random: Random): Date {
  const date = daysBeforeStart(company, id % 97 === 5 ? 0 : random.between(1, 364));
  return yearsEarlier(date, random.between(21, 62));
}

/** Makes a person at least 19 years old when they join. */
function limitBirthDate(joined: Date, born: Date): Date {
  // Compares calendar years: born in 1995 and joined in 2010 gives 1995 - 2010 + 19 = 4, so the
  // birth year becomes 1991. A negative result means the person is old enough, and the date stays.
  return yearsEarlier(born, Math.max(0, born.getFullYear() - joined.getFullYear() + 19));
}

function createJoiningDate(company: Company, id: number, role: AccessRole, random: Random): Date {
  if (role === 'Employee' && id % 41 === 7) return daysBeforeStart(company, random.between(0, 6));
  // Ids such as 11 and 56 have the start day as their joining day, in the same or an earlier year.
  const date = daysBeforeStart(company, id % 45 === 11 ? 0 : random.between(30, 364));
  return yearsEarlier(date, random.between(role === 'Employee' ? 0 : 3, 18));
}

/** Returns the same day in an earlier year. For the 29th of February, it goes back to a leap year. */
function yearsEarlier(date: Date, years: number): Date {
  const earlierDate = new Date(date);
  earlierDate.setFullYear(date.getFullYear() - years);
  // In a year without the 29th of February, `setFullYear` moves on to the 1st of March. The
  // changed day reveals this, and the search goes on: 2024 less 1, 2 and 3 years fails, and 2020
  // fits.
  return earlierDate.getDate() === date.getDate() ? earlierDate : yearsEarlier(date, years + 1);
}
