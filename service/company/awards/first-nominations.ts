/*
 * Assembles example nominations for a company from two sources: award posts, which are traced back
 * to a finished nomination, and the teams of larger managers, for which open, declined and odd
 * cases are made up. The dates set here are counted back, from the post in the first case and by a
 * number of days in the second, so that a nomination comes before the decisions on it.
 */
import { area, type Company, daysBefore } from '../company';
import { people } from '../people/people';
import type { Person } from '../people/person';
import { plainText } from '../plain-text';
import { posts } from '../posts/posts';
import type { Random } from '../random';
import { coreValues } from '../values';
import { approversAt } from './approvers';
import { type Award, awardOf, awards } from './awards';
import type { Nomination, Step } from './nomination';
import { oddCases } from './odd-cases';
import { citations, refusal } from './texts';

/** The sample nominations: those behind the award posts of the last months, and pending ones. */
export const firstNominations = area('first nominations', (company, random): Nomination[] => {
  const leads = teamLeads(company);
  return [
    ...given(company, random),
    ...leads.flatMap((lead) => inTeamOf(company, lead, random)),
    ...leads.flatMap((lead) => oddCases(company, lead, random)),
  ];
});

/**
 * Rebuilds an approval history that could have led to each award post. Author, people and text
 * come from the post, and the award is found through `awardOf`.
 */
function given(company: Company, random: Random): Nomination[] {
  const awardPosts = posts(company).all.filter((post) => post.kind === 'awards');
  return awardPosts.map((post) => {
    const award = awardOf(post);
    const involved = { nominatorId: post.authorId, nomineeIds: post.people };
    const { writtenAt } = post;
    return {
      ...involved,
      id: random.hex(24),
      award,
      coreValueId: post.coreValueId,
      citation: plainText(post.message),
      attachments: [],
      createdAt: hoursBefore(writtenAt, 30 * award.levels),
      steps: Array.from({ length: award.levels }, (_, index): Step => {
        // The levels that follow this one. With three levels, the first step lasts from 90 to 60
        // hours before the post, the second from 60 to 30, and the last is decided at the moment
        // of the post.
        const left = award.levels - index - 1;
        return {
          approverId: (approversAt(company, index + 1, involved)[0] as Person).id,
          reachedAt: hoursBefore(writtenAt, 30 * (left + 1)),
          decidedAt: hoursBefore(writtenAt, 30 * left),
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
function inTeamOf(company: Company, lead: Person, random: Random): Nomination[] {
  const settled = daysBefore(company, 30);
  const team = people(company)
    .reportsOf(lead)
    .filter((person) => person.joined < settled);
  // Three different nominators are wanted below, one for each award.
  if (team.length < 3) return [];
  // Five texts for five nominations: one per award, the declined one and the lead's own. Each call
  // of `nominate` takes one off the end.
  const reasons = random.some(citations, awards.length + 2);

  const nominate = (award: Award, nominator: Person, days: number, declined?: string) => {
    const others = team.filter((person) => person !== nominator);
    const nominees = random.some(others, award.levels === 3 ? random.between(2, 5) : 1);
    const involved = { nominatorId: nominator.id, nomineeIds: nominees.map(({ id }) => id) };
    const createdAt = daysBefore(company, days);
    // Awards with more levels also get just their first step here, since the next one starts only
    // on approval.
    const step: Step = {
      approverId: (approversAt(company, 1, involved)[0] as Person).id,
      reachedAt: createdAt,
      decidedAt: declined ? daysBefore(company, days - 1) : undefined,
      decision: declined ? 'declined' : 'pending',
      message: declined ?? '',
    };
    return {
      ...involved,
      id: random.hex(24),
      award,
      coreValueId: random.pick(coreValues).id,
      citation: reasons.pop() ?? '',
      attachments: [],
      createdAt,
      steps: [step],
    };
  };
  const nominators = random.some(team, awards.length);
  return [
    ...nominators.map((nominator, index) =>
      nominate(awards[index] as Award, nominator, index * 2.3 + random.next()),
    ),
    nominate(random.pick(awards), random.pick(team), random.between(9, 20), refusal),
    nominate(random.pick(awards), lead, random.between(2, 6)),
  ];
}

const hoursBefore = (date: Date, hours: number) => new Date(date.getTime() - hours * 3_600_000);
