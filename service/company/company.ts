import { Random } from './random';

/** The data of the sample company. Each area, such as people, groups or posts, has a file of its own. */
export class Company {
  readonly name = 'Fernhill';
  readonly domain = 'fernhill.example';
  readonly founded = new Date();

  constructor(
    /** The initial number of posts in the main feed. */
    readonly feedLength = 600,
  ) {}
}

/**
 * Defines an area of the company, which is created on first use:
 *
 *     export const orders = companyArea('orders', (company, random) => new Orders(people(company), random));
 *     orders(company).place(…)
 *
 * Each area has its own random numbers, so that changes to one area don't affect the others.
 */
export function companyArea<State>(
  name: string,
  build: (company: Company, random: Random) => State,
): (company: Company) => State {
  const stateByCompany = new WeakMap<Company, State>();
  return (company) => {
    let state = stateByCompany.get(company);
    if (state === undefined) {
      state = build(company, new Random(name));
      stateByCompany.set(company, state);
    }
    return state;
  };
}

const DAY_MS = 24 * 60 * 60 * 1000;

/** Returns the time that is the given number of days before the start of the local backend. */
export const daysBeforeStart = (company: Company, days: number) =>
  new Date(company.founded.getTime() - days * DAY_MS);
