/*
 * Keeps a company's groups in one list, which starts with the sample groups and grows as people
 * create more. Lookups return the group objects themselves, so changes to them show up everywhere.
 */
import { companyArea } from '../company';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { RuleViolation } from '../rule-violation';
import { createGroup } from './create-group';
import type { Group } from './group';
import { groupPlans } from './group-plans';

class Groups {
  constructor(private readonly groups: Group[]) {}

  get all(): readonly Group[] {
    return this.groups;
  }

  get companyGroup(): Group {
    // Relies on the first plan being the default group. `add` appends, so this position is stable.
    return this.groups[0] as Group;
  }

  /** Returns the default group if the id is empty. */
  find(id: string): Group | undefined {
    return id ? this.groups.find((group) => group.id === id) : this.companyGroup;
  }

  get(id: string): Group {
    const group = this.find(id);
    if (!group) throw new RuleViolation('This group is not there any more.');
    return group;
  }

  listFor(person: Person): readonly Group[] {
    // Goes by membership, so archived groups are included, and visible groups that the person
    // hasn't joined are not.
    return this.groups.filter((group) => group.members.has(person.id));
  }

  add(group: Group): void {
    this.groups.push(group);
  }
}

export const groups = companyArea(
  'groups',
  (company, random) =>
    new Groups(groupPlans.map((plan) => createGroup(plan, people(company), random))),
);
