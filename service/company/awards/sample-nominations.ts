/*
 * Creates the nominations that a company starts with. Finished ones are derived from its award
 * posts, so that posts and approvals agree. Those for team leads are made up around their reports,
 * and include pending, declined and special cases. Approvers come from the same rules as for real
 * nominations.
 */
import { type Company, companyArea, daysBeforeStart } from '../company';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { plainText } from '../plain-text';
import { posts } from '../posts/posts';
import type { Random } from '../random';
import { coreValues } from '../values';
import { findApprovers } from './approvers';
import { type Award, awardOf, awards } from './awards';
import { createEdgeCaseNominations } from './edge-case-nominations';
import type { Nomination, Step } from './nomination';
import { citations, refusal } from './texts';

/** The sample nominations: those behind the award posts of the last months, and pending ones. */
export const createSampleNominations = companyArea(
  'first nominations',
  (company, random): Nomination[] => {
    const leads = teamLeads(company);
    return [
      ...createGrantedNominations(company, random),
      ...leads.flatMap((lead) => createTeamNominations(company, lead, random)),
      ...leads.flatMap((lead) => createEdgeCaseNominations(company, lead, random)),
    ];
  },
);

function createGrantedNominations(company: Company, random: Random): Nomination[] {
  const awardPosts = posts(company).all.filter((post) => post.kind === 'awards');
  return awardPosts.map((post) => {
    // Posts carry no award id, so the award follows from the points: 500 gives the one with two
    // levels.
    const award = awardOf(post);
    const involvedPeople = { nominatorId: post.authorId, nomineeIds: post.people };
    const { writtenAt } = post;
    return {
      ...involvedPeople,
      id: random.hex(24),
      award,
      coreValueId: post.coreValueId,
      citation: plainText(post.message),
      attachments: [],
      createdAt: hoursAgo(writtenAt, 30 * award.levels),
      steps: Array.from({ length: award.levels }, (_, index): Step => {
        // Each level takes 30 hours, counted back from the post. With two levels, the first is
        // reached 60 hours before and decided 30 hours before, just when the second is reached.
        const remainingLevels = award.levels - index - 1;
        // The cast assumes that at least one manager, department head or super admin is not
        // involved in the award. Otherwise, reading the id would throw.
        return {
          approverId: (findApprovers(company, index + 1, involvedPeople)[0] as Person).id,
          reachedAt: hoursAgo(writtenAt, 30 * (remainingLevels + 1)),
          decidedAt: hoursAgo(writtenAt, 30 * remainingLevels),
          decision: 'approved',
          message: '',
        };
      }),
    };
  });
}

const teamLeads = (company: Company) => {
  const { all } = people(company);
  return all.filter(
    (person) => person.role === 'Manager' && people(company).reportsOf(person).length > 2,
  );
};

/**
 * Creates nominations in the team of a lead: one to approve for each award, a declined one, and one
 * by the lead.
 */
function createTeamNominations(company: Company, lead: Person, random: Random): Nomination[] {
  // The nominations below are dated less than 30 days back, so nobody takes part in one before
  // having joined.
  const latestDate = daysBeforeStart(company, 30);
  const team = people(company)
    .reportsOf(lead)
    .filter((person) => person.joined < latestDate);
  if (team.length < 3) return [];
  // One text for each call of `nominate` below: three awards plus two. Should they run out, the
  // citation is empty.
  const reasons = random.sample(citations, awards.length + 2);

  // A reason turns the nomination into a declined one, which was decided a day after it was
  // created. Without a reason, it stays pending and has no decision date.
  const nominate = (award: Award, nominator: Person, days: number, declineReason?: string) => {
    // The lead is not part of the team, so nothing is removed when the lead nominates.
    const teammates = team.filter((person) => person !== nominator);
    const nominees = random.sample(teammates, award.levels === 3 ? random.between(2, 5) : 1);
    const involvedPeople = { nominatorId: nominator.id, nomineeIds: nominees.map(({ id }) => id) };
    const createdAt = daysBeforeStart(company, days);
    const step: Step = {
      approverId: (findApprovers(company, 1, involvedPeople)[0] as Person).id,
      reachedAt: createdAt,
      decidedAt: declineReason ? daysBeforeStart(company, days - 1) : undefined,
      decision: declineReason ? 'declined' : 'pending',
      message: declineReason ?? '',
    };
    return {
      ...involvedPeople,
      id: random.hex(24),
      award,
      coreValueId: random.pick(coreValues).id,
      citation: reasons.pop() ?? '',
      attachments: [],
      createdAt,
      steps: [step],
    };
  };
  // The awards are handed out by index, about 2.3 days apart, with a random shift so that the
  // dates look less regular.
  const nominators = random.sample(team, awards.length);
  return [
    ...nominators.map((nominator, index) =>
      nominate(awards[index] as Award, nominator, index * 2.3 + random.next()),
    ),
    nominate(random.pick(awards), random.pick(team), random.between(9, 20), refusal),
    nominate(random.pick(awards), lead, random.between(2, 6)),
  ];
}

const hoursAgo = (date: Date, hours: number) => new Date(date.getTime() - hours * 3_600_000);
