import { Random } from './random';

/**
 * One company with everything in it, from its first day at the start of the service. What it
 * consists of lives in areas (people, groups, posts, …), each in a file of its own.
 */
export class Company {
  readonly name = 'Fernhill';
  readonly domain = 'fernhill.example';
  readonly founded = new Date();

  constructor(
    /** With how many posts its feed begins. */
    readonly feedLength = 600,
  ) {}
}

/**
 * An area of the company, built when it is first asked for:
 *
 *     export const orders = area('orders', (company, random) => new Orders(people(company), random));
 *     orders(company).place(…)
 *
 * Each has its own chance, so that a change in one area leaves the others as they were.
 */
export function area<State>(
  name: string,
  build: (company: Company, random: Random) => State,
): (company: Company) => State {
  const built = new WeakMap<Company, State>();
  return (company) => {
    let state = built.get(company);
    if (state === undefined) {
      state = build(company, new Random(name));
      built.set(company, state);
    }
    return state;
  };
}

const day = 24 * 60 * 60 * 1000;

/** The same hour so many days before the company's first day. */
export const daysBefore = (company: Company, days: number) =>
  new Date(company.founded.getTime() - days * day);
