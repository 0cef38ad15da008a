import { area } from '../company';
import { NotPossible } from '../not-possible';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { found } from './founding';
import type { Group } from './group';
import { groupPlans } from './table';

class Groups {
  constructor(private readonly groups: Group[]) {}

  get all(): readonly Group[] {
    return this.groups;
  }

  get everyone(): Group {
    return this.groups[0] as Group;
  }

  /** Returns the default group if the id is empty. */
  find(id: string): Group | undefined {
    return id ? this.groups.find((group) => group.id === id) : this.everyone;
  }

  get(id: string): Group {
    const group = this.find(id);
    if (!group) throw new NotPossible('This group is not there any more.');
    return group;
  }

  of(person: Person): readonly Group[] {
    return this.groups.filter((group) => group.members.has(person.id));
  }

  add(group: Group): void {
    this.groups.push(group);
  }
}

export const groups = area(
  'groups',
  (company, random) => new Groups(groupPlans.map((plan) => found(plan, people(company), random))),
);
