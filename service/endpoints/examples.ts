import { entityIdOf } from '../api/people';
import type { Company } from '../company/company';
import { people } from '../company/people/people';
import { createExampleContext } from '../examples/example-context';
import { administeredGroup, popularPost } from '../examples/feed';
import {
  giftCardOrder,
  openSurvey,
  ownBudget,
  pendingNominationId,
  sharedBudget,
} from '../examples/rewards';

/**
 * Returns a value for each parameter in the app's route paths. End-to-end tests use them to open
 * every page as Maya.
 */
export function examples(company: Company) {
  const context = createExampleContext(company);
  const colleague = people(company).withEmail(`tomas.ribeiro@${company.domain}`);
  if (!colleague) throw new Error('Tomás has left the company.');
  const post = popularPost(context);
  return {
    groupId: administeredGroup(context).id,
    postId: post.id,
    commentId: post.comments[0]?.id,
    userId: String(colleague.id),
    nominationId: pendingNominationId(context),
    budgetId: String(ownBudget(context)),
    // Owners can't request points for their own budget, so this route needs another one.
    'budget/:budgetId/request': String(sharedBudget(context)),
    entityId: entityIdOf(colleague),
    orderId: giftCardOrder(context),
    wishboardId: '1',
    surveyId: openSurvey(context),
    event: 'birthday',
    dateInfo: '2024-02-29',
  };
}
