/*
 * Makes up thank-you and award posts and hands each one to the writer. Thank-yous come from a
 * returned function, whose calls share one map of points given per author, so the limit spans all
 * the groups it is called for. Awards are written in one go, with the winner's manager as the
 * author. Both draw from the writer's random source, so adding or moving a draw changes what
 * follows.
 */
import { awards } from '../awards/awards';
import type { Group } from '../groups/group';
import { people } from '../people/people';
import { coreValues } from '../values';
import type { PostWriter } from './post-writer';
import { citations, thanks } from './texts/thanks';

/** The most points that one person gives away, so that no balance becomes negative. */
const MAX_GIVEN_POINTS = 900;

/** Returns a function that creates a thank-you post, and limits the points that each author gives. */
export function createThankYouPosts(writer: PostWriter): (group?: Group) => void {
  const { random } = writer;
  const givenPoints = new Map<number, number>();
  return (group = writer.companyGroup) => {
    const members = writer.groupMembers(group);
    const author = writer.randomPerson(members);
    const otherMembers = members.filter((person) => person !== author);
    const otherReceivers = random.sample(
      otherMembers,
      random.hasChance(0.8) ? 0 : random.between(1, 7),
    );
    // The first receiver can also be in the sample, so the set removes the duplicate.
    const receivers = [...new Set([writer.randomPerson(otherMembers), ...otherReceivers])];
    const points = random.pick([0, 10, 25, 25, 50]);
    const spentPoints = (givenPoints.get(author.id) ?? 0) + points * receivers.length;
    // A post over the limit isn't counted: from 880 points, 25 for each of two people would make
    // 930, so the total stays at 880 and the post carries 0 points.
    if (spentPoints <= MAX_GIVEN_POINTS) givenPoints.set(author.id, spentPoints);
    // Three receivers become “{1}, {2} and {3}”, which replaces the first “{1}” of the sentence.
    const names = receivers.map((_, index) => `{${index + 1}}`);
    const sentence = `${random.pick(thanks.beginnings)} ${random.pick(thanks.deeds)}. ${random.pick(thanks.effects)}`;
    const value = random.pick(coreValues);
    writer.write({
      kind: 'appreciate',
      group,
      text: sentence.trim().replace('{1}', formatList(names)),
      authorId: author.id,
      people: receivers,
      points: spentPoints <= MAX_GIVEN_POINTS ? points : 0,
      coreValueId: value.id,
    });
  };
}

const formatList = (names: readonly string[]) =>
  names.length < 2 ? names.join('') : `${names.slice(0, -1).join(', ')} and ${names.at(-1)}`;

export function createAwardPosts(writer: PostWriter, count: number): void {
  const { random, mainCharacters } = writer;
  const employees = people(writer.company);
  const winners = [
    ...mainCharacters,
    ...random.sample(writer.groupMembers(writer.companyGroup), count),
  ];
  // The manager signs the award, so winners without one are skipped.
  for (const winner of winners.filter((person) => person.managerId !== undefined)) {
    const team = random.hasChance(0.2) ? employees.peersOf(winner).slice(0, 4) : [];
    const value = random.pick(coreValues);
    writer.write({
      kind: 'awards',
      text: random.pick(citations),
      authorId: winner.managerId,
      people: [winner, ...team],
      points: random.pick(awards).points,
      coreValueId: value.id,
    });
  }
}
