/*
 * Builds a group from one plan and the list of all people. A department or a share yields the
 * first members, named people are added to them, and whoever is left over may appear with a
 * request to join. Those steps have to run in this order, as each one reads the result of the one
 * before.
 */
import type { People } from '../people/people';
import type { Random } from '../random';
import { signPicture } from '../signs';
import { fullRights, type Group } from './group';
import type { groupPlans } from './table';

export function found(plan: (typeof groupPlans)[number], people: People, random: Random): Group {
  const { name, description, type, isVisible = false, isArchived = false } = plan;
  const { all } = people;
  const suited = plan.isForLeaders ? all.filter((each) => people.reportsOf(each).length > 0) : all;
  const chosen =
    typeof plan.members === 'string'
      ? all.filter((person) => person.department === plan.members)
      : random.some(suited, Math.round(all.length * plan.members));
  // Returns a list, so that a name which nobody has adds no member instead of failing. Namesakes
  // are all included.
  const called = (name = '') => all.filter((person) => person.fullName === name);
  const leaders = called(plan.leader);
  const members = new Set([...chosen, ...called(plan.regular), ...leaders].map(({ id }) => id));
  const outsiders = all.filter((person) => !members.has(person.id));
  // Drawn from the outsiders, so nobody is a member and a requester at once.
  const asking = type === 'closed' ? random.some(outsiders, 3) : [];
  // The app recognizes links to groups by the format of this id.
  const id = random.hex(50);
  // `isVisible` from the plan matters just for closed groups; the other types are visible anyway.
  return {
    id,
    name,
    description,
    type,
    icon: `media/download/${signPicture(plan.sign, plan.colour)}`,
    isVisible: type !== 'closed' || isVisible,
    isArchived,
    rights: fullRights,
    admins: new Set([...leaders.map(({ id }) => id), ...[...members].slice(0, 2)]),
    members,
    joinRequests: new Set(asking.map((person) => person.id)),
    visits: new Map(),
  };
}
