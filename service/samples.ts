import type { Operation, PageRequest } from '#/core/operations/operation';
import * as account from '#/models/account/operations';
import * as people from '#/models/people/operations';
import type { Company } from './company/company';
import { people as staff } from './company/people/people';
import type { Person } from './company/people/person';

/** The company as a sample finds it. */
interface Scene {
  readonly company: Company;
  /** Who asks. */
  readonly user: Person;
}

export function sceneOf(company: Company): Scene {
  const user = staff(company).withEmail(`maya.lindqvist@${company.domain}`);
  if (!user) throw new Error('Maya has left the company.');
  return { company, user };
}

export interface Sample {
  readonly operation: unknown;
  readonly inputFor: (scene: Scene) => unknown;
  /** A file that goes with the call. */
  readonly file?: string;
  /** Set where the company has nothing to say. */
  readonly isEmpty?: boolean;
}

function sample<I, R, T>(
  operation: Operation<I, R, T>,
  inputFor: (scene: Scene) => I = () => undefined as I,
  more: Pick<Sample, 'file' | 'isEmpty'> = {},
): Sample {
  return { operation, inputFor, ...more };
}

const firstPage = <I>(input: I): PageRequest<I> => ({ input, offset: 0, page: 0 });

/** What every operation of the app can be asked with. */
export const samples: readonly Sample[] = [
  // account
  sample(account.getUserDetails),

  // people
  sample(people.searchEmployees, () => firstPage('')),
];
