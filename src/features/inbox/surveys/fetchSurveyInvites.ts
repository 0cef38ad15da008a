import { run } from '#/core/operations/run';
import { fetchAllSurveyInvitesOfCard, getHomeConfiguration } from '#/models/home/operations';
import type { SurveyInviteModel } from '#/models/home/records';

/** The service's configuration says which call has the invitations; of several, the last one counts. */
export async function fetchSurveyInvites(): Promise<readonly SurveyInviteModel[]> {
  const cards = await run(getHomeConfiguration);
  const calls = cards
    .filter(({ label }) => label === 'survey_invites')
    .flatMap(({ apisRequired }) => apisRequired);
  let invites: readonly SurveyInviteModel[] = [];
  for (const { paramsDict } of calls) invites = await run(fetchAllSurveyInvitesOfCard(paramsDict));
  return invites;
}
