import type { Company } from '../company/company';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';

/** The company as Maya finds it: examples are there for her. */
export interface Scene {
  readonly company: Company;
  readonly user: Person;
}

export function sceneOf(company: Company): Scene {
  const user = people(company).withEmail(`maya.lindqvist@${company.domain}`);
  if (!user) throw new Error('Maya has left the company.');
  return { company, user };
}
