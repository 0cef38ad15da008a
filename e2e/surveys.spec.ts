/*
 * Takes one survey through a refused request, an incomplete answer, a lost connection and finally
 * a complete submission. The two helpers inside the test work on the same page: one opens the form
 * from a named button, the other answers one kind of question and sends. The steps build on each
 * other, because the survey can only be resumed after the first visit has left an answer behind.
 */
import type { FrameLocator } from '@playwright/test';
import { getButton } from './support/getButton';
import { openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';
import { getWebsitePage, leaveWebsitePage } from './support/websitePage';

test('a survey can be started after a failed request, and resumed later', async ({
  page,
  backend,
}) => {
  const { surveyId } = await backend.fetchExampleIds();
  const description = 'survey_mobile.query_mobile.survey_description_query';
  const openForm = async (opener: string) => {
    await getButton(page, opener).click();
    await getButton(page, 'Next').click();
    return getWebsitePage(page);
  };
  const answer = async (form: FrameLocator, kind: 'radio' | 'checkbox') => {
    const sendButton = form.getByRole('button', { name: 'Send' });
    await expect(sendButton).toBeVisible();
    // Groups without a choice of this kind are skipped. A first round with `radio` therefore
    // leaves the checkbox questions open, which brings up the message about a missing answer.
    for (const dialog of await form.getByRole('group').all()) {
      const choice = dialog.getByRole(kind).first();
      if (await choice.count()) await choice.check();
    }
    // The wait begins before the click, because a quick reply could otherwise arrive unnoticed.
    const response = page.waitForResponse((reply) => reply.request().method() === 'POST');
    await sendButton.click();
    await response;
  };
  // Only one request is refused, so the retry gets through.
  await backend.injectFaults({ [description]: { refuse: {}, times: 1 } });
  await openSignedIn(page, maya, `/home/surveys/${surveyId}`);
  await getButton(page, 'Retry').click();
  const incompleteForm = await openForm('Begin Survey');
  await answer(incompleteForm, 'radio');
  await expect(incompleteForm.getByText('Please answer this question.')).toBeFocused();
  await leaveWebsitePage(page);

  const form = await openForm('Resume Survey');
  // One aborted request is enough to show the message. The `answer` helper is not used for this
  // attempt, because it waits for a response and an aborted request has none.
  await page.route('**/take-survey/**', (route) => route.abort(), { times: 1 });
  await form.getByRole('button', { name: 'Send' }).click();
  await expect(form.getByText('The connection was lost')).toBeInViewport({ ratio: 1 });
  await answer(form, 'checkbox');
  await expect(form.getByText('Your answers have arrived.')).toBeVisible();
  await leaveWebsitePage(page);
  await expect(page.getByText('you have already completed the survey')).toBeVisible();
});
