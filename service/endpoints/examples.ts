import { entityIdOf } from '../api/people';
import type { Company } from '../company/company';
import { people } from '../company/people/people';
import { ledGroup, livelyPost } from '../examples/feed';
import {
  giftCardOrder,
  openSurvey,
  ownBudget,
  sharedBudget,
  waitingNomination,
} from '../examples/rewards';

/**
 * Something for each name in the addresses of the app's pages, as Maya finds it: with these, journeys
 * open every page that has an address.
 */
export function examples(company: Company) {
  const staff = people(company);
  const user = staff.withEmail(`maya.lindqvist@${company.domain}`);
  const colleague = staff.withEmail(`tomas.ribeiro@${company.domain}`);
  if (!user || !colleague) throw new Error('Maya or Tomás has left the company.');
  const scene = { company, user };
  const post = livelyPost(scene);
  return {
    groupId: ledGroup(scene).id,
    postId: post.id,
    commentId: post.comments[0]?.id,
    userId: String(colleague.id),
    nominationId: waitingNomination(scene),
    budgetId: String(ownBudget(scene)),
    // Nobody asks for points of their own budget.
    'budget/:budgetId/request': String(sharedBudget(scene)),
    entityId: entityIdOf(colleague),
    orderId: giftCardOrder(scene),
    wishboardId: '1',
    surveyId: openSurvey(scene),
    event: 'birthday',
    dateInfo: '2024-02-29',
  };
}
