import { area } from '../company';
import type { People } from '../people/people';
import { people } from '../people/people';
import type { Person } from '../people/person';
import type { Random } from '../random';
import { groupPlans } from './table';

export interface Group {
  readonly id: string;
  name: string;
  description: string;
  type: 'open' | 'closed';
  /** Under the media store. */
  icon: string;
  isArchived: boolean;
  /** By id of the person. */
  readonly admins: Set<number>;
  readonly members: Set<number>;
  readonly joinRequests: Set<number>;
}

export class Groups {
  constructor(readonly all: Group[]) {}

  /** The group of the whole company. */
  get everyone(): Group {
    return this.all[0] as Group;
  }

  find(id: string): Group | undefined {
    return this.all.find((group) => group.id === id);
  }

  of(person: Person): readonly Group[] {
    return this.all.filter((group) => group.members.has(person.id));
  }
}

export const groups = area(
  'groups',
  (company, random) => new Groups(groupPlans.map((plan) => found(plan, people(company), random))),
);

function found(plan: (typeof groupPlans)[number], { all }: People, random: Random): Group {
  const members =
    typeof plan.members === 'string'
      ? all.filter((person) => person.department === plan.members)
      : random.some(all, Math.round(all.length * plan.members));
  const outsiders = all.filter((person) => !members.includes(person));
  // Links tell a group from the other pages of the website by the form of its id.
  const id = random.hex(50);
  return {
    id,
    name: plan.name,
    description: plan.description,
    type: plan.type,
    icon: `landscapes/${id.slice(0, 8)}.svg`,
    isArchived: false,
    admins: new Set(members.slice(0, 2).map((person) => person.id)),
    members: new Set(members.map((person) => person.id)),
    joinRequests: new Set(
      plan.type === 'closed' ? random.some(outsiders, 3).map((person) => person.id) : [],
    ),
  };
}
