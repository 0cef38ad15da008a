import { type Company, daysBefore } from '../company';
import type { Random } from '../random';
import { cast } from './cast';
import { departments } from './departments';
import { type Culture, cultures, remarkableNames } from './names';
import type { AccessRole, Gender, Person } from './person';

/** Creates all people, managers before their teams. */
export function hirePeople(company: Company, random: Random): Person[] {
  const people: Person[] = [];
  const known = [...cast];

  function hire(department: string, designation: string, role: AccessRole, manager?: Person) {
    const id = people.length + 1;
    const index = known.findIndex((each) => each.designation === designation);
    const [expected] = index < 0 ? [] : known.splice(index, 1);
    const culture = random.pick(cultures);
    const gender = expected?.gender ?? random.pick(['female', 'male'] as const);
    const name = expected
      ? { firstName: expected.firstName, middleName: '', lastName: expected.lastName }
      : inventName(culture, gender, id, random);
    const born = birthday(company, id, random);
    const joined = expected?.isNew ? daysBefore(company, 2) : firstDay(company, id, role, random);
    const parts = culture.familyFirst && !expected ? ['lastName', 'firstName'] : namesInOrder;
    const person: Person = {
      ...name,
      id,
      fullName: parts
        .map((part) => name[part as keyof typeof name])
        .filter(Boolean)
        .join(' '),
      email: `${mailName(name.firstName, name.lastName, id, Boolean(expected))}@${company.domain}`,
      department,
      designation,
      managerId: manager?.id,
      role,
      gender,
      signInMethod: expected?.signInMethod ?? 'password',
      country: expected ? 'GB' : culture.country,
      language: expected ? 'en' : culture.language,
      born: grownUpBy(joined, born),
      joined,
      // Some people have no photo. The app shows their initials.
      picture: id % 6 === 5 ? '' : `people/${id}.svg`,
    };
    people.push(person);
    return person;
  }

  const chief = hire('Executive Office', 'Chief Executive Officer', 'Super Admin');
  for (const { name, size, head, lead, roles } of departments) {
    const isPeople = name === 'People and Culture';
    const top = hire(name, head, isPeople ? 'Super Admin' : 'Manager', chief);
    const leads = Array.from({ length: Math.ceil((size - 1) / 9) }, () =>
      hire(name, lead, 'Manager', top),
    );
    for (let index = 0; index < size - 1 - leads.length; index++) {
      hire(name, roles[index % roles.length] ?? lead, 'Employee', leads[index % leads.length]);
    }
  }
  return people;
}

const namesInOrder = ['firstName', 'middleName', 'lastName'];

function inventName(culture: Culture, gender: Gender, id: number, random: Random) {
  const remarkable = id % 37 === 0 ? remarkableNames[id / 37 - 1] : undefined;
  if (remarkable) {
    const [firstName, middleName, lastName] = remarkable;
    return { firstName, middleName, lastName };
  }
  return {
    firstName: random.pick(gender === 'female' ? culture.women : culture.men),
    middleName: '',
    lastName: random.pick(culture.families),
  };
}

/** Returns the part of an email address before the "@". It contains the id, because names may occur twice. */
function mailName(firstName: string, lastName: string, id: number, isKnown: boolean): string {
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
  const name = latin.filter(Boolean).join('.') || 'colleague';
  return isKnown ? name : `${name}.${id}`;
}

/** Ensures that somebody has a birthday on the day when the local backend starts, and on most days after it. */
function birthday(company: Company, id: number, random: Random): Date {
  const date = daysBefore(company, id % 97 === 5 ? 0 : random.between(1, 364));
  return yearsBefore(date, random.between(21, 62));
}

/** Makes a person at least 19 years old when they join. */
function grownUpBy(joined: Date, born: Date): Date {
  return yearsBefore(born, Math.max(0, born.getFullYear() - joined.getFullYear() + 19));
}

function firstDay(company: Company, id: number, role: AccessRole, random: Random): Date {
  if (role === 'Employee' && id % 41 === 7) return daysBefore(company, random.between(0, 6));
  const date = daysBefore(company, id % 45 === 11 ? 0 : random.between(30, 364));
  return yearsBefore(date, random.between(role === 'Employee' ? 0 : 3, 18));
}

/** Returns the same day in an earlier year. For the 29th of February, it goes back to a leap year. */
function yearsBefore(date: Date, years: number): Date {
  const earlier = new Date(date);
  earlier.setFullYear(date.getFullYear() - years);
  return earlier.getDate() === date.getDate() ? earlier : yearsBefore(date, years + 1);
}
