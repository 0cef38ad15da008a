import type { Company } from '../company';
import { people } from './people';
import type { Person } from './person';

/** Returns the first person with this position. The sample data uses it, because names are random. */
export function findByPosition(company: Company, designation: string): Person {
  const person = people(company).all.find((person) => person.designation === designation);
  if (!person) throw new Error(`Nobody here is ${designation}`);
  return person;
}
