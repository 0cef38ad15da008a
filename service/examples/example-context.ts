import type { Company } from '../company/company';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';

/** The company and its main sample user, Maya, for whom the examples are chosen. */
export interface ExampleContext {
  readonly company: Company;
  readonly user: Person;
}

export function createExampleContext(company: Company): ExampleContext {
  const user = people(company).withEmail(`maya.lindqvist@${company.domain}`);
  if (!user) throw new Error('Maya has left the company.');
  return { company, user };
}
