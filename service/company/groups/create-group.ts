/*
 * Turns one sample plan into a complete group. The members are settled first, because the other
 * people in the group depend on them: admins come from inside the member set, join requests from
 * outside it. `groups.ts` runs this for each plan and keeps the results in the order of the plans.
 */
import { iconPicture } from '../icons';
import type { People } from '../people/people';
import type { Random } from '../random';
import { fullRights, type Group } from './group';
import type { groupPlans } from './group-plans';

export function createGroup(
  plan: (typeof groupPlans)[number],
  people: People,
  random: Random,
): Group {
  const { name, description, type, isVisible = false, isArchived = false } = plan;
  const { all } = people;
  const candidates = plan.isForLeaders
    ? all.filter((colleague) => people.reportsOf(colleague).length > 0)
    : all;
  // A share refers to all people, even if the candidates are just the team leads: with 120 people,
  // 0.06 asks for 7 leads (7.2, rounded).
  const selectedMembers =
    typeof plan.members === 'string'
      ? all.filter((person) => person.department === plan.members)
      : random.sample(candidates, Math.round(all.length * plan.members));
  const findByName = (name = '') => all.filter((person) => person.fullName === name);
  const leaders = findByName(plan.leader);
  // The set drops people who were selected twice. Its order matters, since the first two members
  // become admins beside the leader: members 4, 9 and 15 with leader 15 give the admins 15, 4 and
  // 9.
  const members = new Set(
    [...selectedMembers, ...findByName(plan.regular), ...leaders].map(({ id }) => id),
  );
  const outsiders = all.filter((person) => !members.has(person.id));
  const requesters = type === 'closed' ? random.sample(outsiders, 3) : [];
  // The app recognizes links to groups by the format of this id.
  const id = random.hex(50);
  return {
    id,
    name,
    description,
    type,
    icon: `media/download/${iconPicture(plan.icon, plan.colour)}`,
    isVisible: type !== 'closed' || isVisible,
    isArchived,
    rights: fullRights,
    admins: new Set([...leaders.map(({ id }) => id), ...[...members].slice(0, 2)]),
    members,
    joinRequests: new Set(requesters.map((person) => person.id)),
    lastVisits: new Map(),
  };
}
