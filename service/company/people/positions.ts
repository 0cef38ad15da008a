import type { Company } from '../company';
import { people } from './people';
import type { Person } from './person';

/** The first who holds a position; for plans that can't know names. */
export function holderOf(company: Company, designation: string): Person {
  const holder = people(company).all.find((person) => person.designation === designation);
  if (!holder) throw new Error(`Nobody here is ${designation}`);
  return holder;
}
