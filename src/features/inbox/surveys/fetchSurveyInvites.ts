import { run } from '#/core/operations/run';
import { fetchAllSurveyInvitesOfCard, getHomeConfiguration } from '#/models/home/operations';
import type { SurveyInviteModel } from '#/models/home/records';

/**
 * Sends the requests that the backend has configured for survey invites, and returns the response to the last
 * one.
 */
export async function fetchSurveyInvites(): Promise<readonly SurveyInviteModel[]> {
  const cards = await run(getHomeConfiguration);
  const calls = cards
    .filter(({ label }) => label === 'survey_invites')
    .flatMap(({ apisRequired }) => apisRequired);
  let invites: readonly SurveyInviteModel[] = [];
  for (const { paramsDict } of calls) invites = await run(fetchAllSurveyInvitesOfCard(paramsDict));
  return invites;
}
