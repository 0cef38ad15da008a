import type { Gender, SignInMethod } from './person';

/** A colleague with a fixed name, so that tests and users can find them. */
interface FixedPerson {
  readonly designation: string;
  readonly firstName: string;
  readonly lastName: string;
  readonly gender: Gender;
  readonly signInMethod?: SignInMethod;
  /** Whether the person joined two days ago. */
  readonly isNew?: boolean;
}

/** The first person who gets the position in `designation` has the name of this colleague. */
export const mainCharacters: readonly FixedPerson[] = [
  {
    designation: 'Chief Executive Officer',
    firstName: 'Amara',
    lastName: 'Okafor',
    gender: 'female',
  },
  {
    designation: 'Chief People Officer',
    firstName: 'Ingrid',
    lastName: 'Sørensen',
    gender: 'female',
  },
  // The main sample account. Maya leads a team, approves awards and shares a budget.
  {
    designation: 'Group Product Manager',
    firstName: 'Maya',
    lastName: 'Lindqvist',
    gender: 'female',
  },
  // A member of Maya's team.
  { designation: 'Product Manager', firstName: 'Tomás', lastName: 'Ribeiro', gender: 'male' },
  // Signs in on the company's website instead of in the app.
  {
    designation: 'General Counsel',
    firstName: 'Kwame',
    lastName: 'Mensah',
    gender: 'male',
    signInMethod: 'web',
  },
  // A new colleague with no points, orders or budgets yet.
  {
    designation: 'Contracts Manager',
    firstName: 'Noor',
    lastName: 'Haddad',
    gender: 'female',
    isNew: true,
  },
];
