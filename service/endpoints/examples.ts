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
import { sceneOf } from '../examples/scene';

/**
 * Something for each name in the addresses of the app's pages, as Maya finds it: with these, journeys
 * open every page that has an address.
 */
export function examples(company: Company) {
  const scene = sceneOf(company);
  const colleague = people(company).withEmail(`tomas.ribeiro@${company.domain}`);
  if (!colleague) throw new Error('Tomás has left the company.');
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
