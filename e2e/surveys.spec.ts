import type { FrameLocator } from '@playwright/test';
import { button } from './frame/button';
import { expect, maya, test } from './frame/journey';
import { openSignedIn } from './frame/signIn';
import { leaveWebsitePage, websitePage } from './frame/websitePage';

test('a survey that did not come at first can be begun after all, and finished later', async ({
  page,
  company,
}) => {
  const { surveyId } = await company.examples();
  const description = 'survey_mobile.query_mobile.survey_description_query';
  const openForm = async (opener: string) => {
    await button(page, opener).click();
    await button(page, 'Next').click();
    return websitePage(page);
  };
  const answer = async (form: FrameLocator, kind: 'radio' | 'checkbox') => {
    const send = form.getByRole('button', { name: 'Send' });
    await expect(send).toBeVisible();
    for (const question of await form.getByRole('group').all()) {
      const choice = question.getByRole(kind).first();
      if (await choice.count()) await choice.check();
    }
    const sent = page.waitForResponse((reply) => reply.request().method() === 'POST');
    await send.click();
    await sent;
  };
  await company.trouble({ [description]: { refuse: {}, times: 1 } });
  await openSignedIn(page, maya, `/home/surveys/${surveyId}`);
  await button(page, 'Retry').click();
  const begun = await openForm('Begin Survey');
  await answer(begun, 'radio');
  await expect(begun.getByText('Please answer this question.')).toBeFocused();
  await leaveWebsitePage(page);

  const form = await openForm('Resume Survey');
  await answer(form, 'checkbox');
  await expect(form.getByText('Your answers have arrived.')).toBeVisible();
  await leaveWebsitePage(page);
  await expect(page.getByText('you have already completed the survey')).toBeVisible();
});
