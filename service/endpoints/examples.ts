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
 * Returns a value for each parameter in the app's route paths. End-to-end tests use them to open
 * every page as Maya.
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
    // Owners can't request points for their own budget, so this route needs another one.
    'budget/:budgetId/request': String(sharedBudget(scene)),
    entityId: entityIdOf(colleague),
    orderId: giftCardOrder(scene),
    wishboardId: '1',
    surveyId: openSurvey(scene),
    event: 'birthday',
    dateInfo: '2024-02-29',
  };
}
