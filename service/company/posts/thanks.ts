import { awards } from '../awards/awards';
import type { Group } from '../groups/group';
import { people } from '../people/people';
import { coreValues } from '../values';
import type { Pen } from './pen';
import { citations, thanks } from './texts/thanks';

/** The most points that one person gives away, so that no balance becomes negative. */
const purse = 900;

/** Returns a function that creates a thank-you post, and limits the points that each author gives. */
export function thankYous(pen: Pen): (group?: Group) => void {
  const { random } = pen;
  const given = new Map<number, number>();
  return (group = pen.everyone) => {
    const members = pen.membersOf(group);
    const author = pen.somebody(members);
    const others = members.filter((person) => person !== author);
    const more = random.some(others, random.chance(0.8) ? 0 : random.between(1, 7));
    const thanked = [...new Set([pen.somebody(others), ...more])];
    const points = random.pick([0, 10, 25, 25, 50]);
    const spent = (given.get(author.id) ?? 0) + points * thanked.length;
    if (spent <= purse) given.set(author.id, spent);
    const names = thanked.map((_, index) => `{${index + 1}}`);
    const sentence = `${random.pick(thanks.beginnings)} ${random.pick(thanks.deeds)}. ${random.pick(thanks.effects)}`;
    const value = random.pick(coreValues);
    pen.write({
      kind: 'appreciate',
      group,
      text: sentence.trim().replace('{1}', listed(names)),
      authorId: author.id,
      people: thanked,
      points: spent <= purse ? points : 0,
      coreValueId: value.id,
    });
  };
}

const listed = (names: readonly string[]) =>
  names.length < 2 ? names.join('') : `${names.slice(0, -1).join(', ')} and ${names.at(-1)}`;

export function awardPosts(pen: Pen, count: number): void {
  const { random, familiar } = pen;
  const staff = people(pen.company);
  const winners = [...familiar, ...random.some(pen.membersOf(pen.everyone), count)];
  for (const winner of winners.filter((person) => person.managerId !== undefined)) {
    const team = random.chance(0.2) ? staff.peersOf(winner).slice(0, 4) : [];
    const value = random.pick(coreValues);
    pen.write({
      kind: 'awards',
      text: random.pick(citations),
      authorId: winner.managerId,
      people: [winner, ...team],
      points: random.pick(awards).points,
      coreValueId: value.id,
    });
  }
}
