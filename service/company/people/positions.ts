import type { Company } from '../company';
import { people } from './people';
import type { Person } from './person';

/** Returns the first person with this position. The sample data uses it, because names are random. */
export function holderOf(company: Company, designation: string): Person {
  const holder = people(company).all.find((person) => person.designation === designation);
  if (!holder) throw new Error(`Nobody here is ${designation}`);
  return holder;
}
