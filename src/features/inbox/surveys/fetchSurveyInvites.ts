import { run } from '#/core/operations/run';
import { fetchAllSurveyInvitesOfCard, getHomeConfiguration } from '#/models/home/operations';
import type { SurveyInviteModel } from '#/models/home/records';

/** The backend configures which request returns the invites. If there are several, the last one counts. */
export async function fetchSurveyInvites(): Promise<readonly SurveyInviteModel[]> {
  const cards = await run(getHomeConfiguration);
  const calls = cards
    .filter(({ label }) => label === 'survey_invites')
    .flatMap(({ apisRequired }) => apisRequired);
  let invites: readonly SurveyInviteModel[] = [];
  for (const { paramsDict } of calls) invites = await run(fetchAllSurveyInvitesOfCard(paramsDict));
  return invites;
}
