import type { Gender, SignInMethod } from './person';

/** Colleagues with fixed names, for people who try the app and for journeys. */
interface Known {
  readonly designation: string;
  readonly firstName: string;
  readonly lastName: string;
  readonly gender: Gender;
  readonly signInMethod?: SignInMethod;
  /** Started two days ago. */
  readonly isNew?: boolean;
}

/** Each takes the first position of that name. */
export const cast: readonly Known[] = [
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
  // Leads a team, approves awards and shares a budget: the account to try the app with.
  {
    designation: 'Group Product Manager',
    firstName: 'Maya',
    lastName: 'Lindqvist',
    gender: 'female',
  },
  // Works in Maya's team.
  { designation: 'Product Manager', firstName: 'Tomás', lastName: 'Ribeiro', gender: 'male' },
  // Has no password: the company's own sign-in page lets him in.
  {
    designation: 'General Counsel',
    firstName: 'Kwame',
    lastName: 'Mensah',
    gender: 'male',
    signInMethod: 'web',
  },
  // Has hardly anything yet: no points, no orders, no budgets.
  {
    designation: 'Contracts Manager',
    firstName: 'Noor',
    lastName: 'Haddad',
    gender: 'female',
    isNew: true,
  },
];
