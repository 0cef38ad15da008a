import type { Company } from '../company';
import { people } from '../people/people';
import type { Person } from '../people/person';

interface NominationPeople {
  readonly nominatorId: number;
  readonly nomineeIds: readonly number[];
}

/**
 * Returns the people who can approve a nomination at a level. Level 1 is for the nominator's
 * manager, level 2 for the heads of the departments, level 3 for super admins. The nominator and
 * the nominees are excluded.
 */
export function findApprovers(
  company: Company,
  level: number,
  involvedPeople: NominationPeople,
): readonly Person[] {
  const employees = people(company);
  const admins = employees.all.filter((person) => person.role === 'Super Admin');
  const manager = employees.managerOf(employees.get(involvedPeople.nominatorId));
  const heads = employees.reportsOf(employees.all[0] as Person);
  const candidates = [manager ? [manager] : [], heads, admins][level - 1] ?? admins;
  const isFree = ({ id }: Person) =>
    id !== involvedPeople.nominatorId && !involvedPeople.nomineeIds.includes(id);
  const boards = [candidates, admins, heads].map((board) => board.filter(isFree));
  return boards.find((board) => board.length > 0) ?? [];
}
