import { expect, maya, test } from './frame/journey';
import { openSignedIn } from './frame/signIn';
import { leaveWebsitePage, websitePage } from './frame/websitePage';

test('a survey that did not come at first can be begun after all', async ({ page, company }) => {
  const { surveyId } = await company.examples();
  const description = 'survey_mobile.query_mobile.survey_description_query';
  await company.trouble({ [description]: { refuse: {}, times: 1 } });
  await openSignedIn(page, maya, `/home/surveys/${surveyId}`);
  await page.getByRole('button', { name: 'Retry' }).click();
  await page.getByRole('button', { name: /(Begin|Resume) Survey/ }).click();
  await page.getByRole('button', { name: 'Next' }).click();

  const form = await websitePage(page);
  await expect(form.getByRole('button', { name: 'Send' })).toBeVisible();
  for (const question of await form.getByRole('group').all()) {
    const choice = question.locator('input').first();
    if (await choice.count()) await choice.check();
  }
  await form.getByRole('button', { name: 'Send' }).click();
  await expect(form.getByText('Your answers have arrived.')).toBeVisible();
  await leaveWebsitePage(page);
  await expect(page.getByText('you have already completed the survey')).toBeVisible();
});
