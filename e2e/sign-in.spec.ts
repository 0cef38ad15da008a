/*
 * These tests cover how a session begins, ends and expires, and what the app stores meanwhile.
 * They sign in through the form, the website or a link, then compare the visible page and the
 * stored data with what the current user may see. Two helpers control the timing: holdUserDetails
 * keeps a response back until the test sends it, and endSessionAt ends the session at a chosen
 * request. Both depend on a route that is registered before the step that triggers the request.
 */
import type { Page, Route } from '@playwright/test';
import type { BackendControl } from './support/backendControl';
import { getButton } from './support/getButton';
import { openComposer, postTextField, publishPost } from './support/newPost';
import { openFirstPost } from './support/postPage';
import { readStoredData } from './support/readStoredData';
import { openFeed, signIn, signOut } from './support/signIn';
import { expect, maya, test, tomas } from './support/test';
import { getWebsitePage } from './support/websitePage';

/**
 * The app's own form refuses a password for this account, while the website accepts one, so it
 * serves both tests.
 */
const kwame = 'kwame.mensah@fernhill.example';

test('signing in with a password shows errors and keeps the input', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Sign In' }).click();
  const email = page.getByLabel('Email');
  const password = page.getByLabel('Password');
  await expect(email).toBeFocused();
  // The address is misspelt, so no account matches. Enter submits it alone, and the error appears
  // before a password is filled in.
  await email.fill('maya.lindqist@fernhill.example');
  await email.press('Enter');
  await expect(page.getByText('We can’t find an account with these details.')).toBeVisible();

  await email.fill(kwame);
  await email.press('Enter');
  await expect(page.getByText('Login with password is not allowed for this user')).toBeVisible();
  await expect(email).toHaveValue(kwame);

  // Phone keyboards add a space after a suggested email address.
  await email.fill(`${maya.email} `);
  await email.press('Enter');
  // Two letters are swapped. The wrong password has to stay in the field so that the user can
  // correct it.
  await password.fill('teamwrok');
  await password.press('Enter');
  await expect(page.getByText('This password is not right.')).toBeVisible();
  await expect(password).toHaveValue('teamwrok');

  await password.fill(maya.password);
  await password.press('Enter');
  await expect(page.getByRole('heading', { name: 'Home' })).toBeFocused();
  // The reload shows that the session is stored and doesn't just live in the memory of the page.
  await page.reload();
  await expect(page.getByRole('button', { name: 'Profile' })).toBeVisible();
});

test('a sign-in on the website continues in the app', async ({ page, backend, backendUrl }) => {
  const url = `${backendUrl}/accounts/login?pltfm=2`;
  // The endpoint is set before the app starts. With it, the Sign In button opens the website in a
  // popup instead of the app's form.
  await backend.setRemoteConfig({ login_endpoint: { url } });
  await page.goto('/');
  // The promise is created before the click and awaited after it, because a popup that opens
  // earlier would be missed.
  const popup = page.waitForEvent('popup');
  await page.getByRole('button', { name: 'Sign In' }).click();
  const web = await popup;
  await web.getByLabel('E-mail').fill(kwame);
  await web.getByLabel('Password').fill(maya.password);
  await web.getByRole('button', { name: 'Sign in' }).click();
  await expect(web.getByRole('button', { name: 'Profile' })).toBeVisible();
  // The page that opened the website is signed in, too.
  await expect(page.getByRole('button', { name: 'Profile' })).toBeVisible();
  await page.getByRole('button', { name: 'Visit store' }).click();
  await expect((await getWebsitePage(page)).getByText('points to redeem')).toBeVisible();
});

test('a sign-in link for another backend is rejected and changes nothing', async ({
  page,
  context,
}) => {
  const requests: string[] = [];
  // Records each HTTPS request and answers it like a successful sign-in. If the app did contact
  // the other host, the list would not be empty, and a stored token would change the data compared
  // below.
  await context.route('https://**', (route) => {
    requests.push(route.request().url());
    return route.fulfill({ json: { success: 1, a_t: 'stolen' } });
  });
  await page.goto('/');
  // The start has to be finished before the snapshot, or data written by the start itself would
  // look like a change made by the link.
  await expect(page.getByRole('button', { name: 'Sign In' })).toBeVisible();
  const dataBefore = await readStoredData(page);
  await page.goto('/t1cket?base_url=https://stranger.example');
  await expect(page.getByText('App Login Failed!!')).toBeVisible();
  expect(await readStoredData(page)).toBe(dataBefore);
  expect(requests).toEqual([]);
});

test('signing out deletes all data of the user, and a late response changes nothing', async ({
  page,
  backend,
}) => {
  await page.goto('/');
  await signIn(page, maya);
  await expect(page.getByRole('button', { name: 'Profile' })).toBeVisible();
  // This proves that readStoredData sees the user's data. Without it, the check after signing out
  // could pass on data that was never there.
  expect(await readStoredData(page)).toContain(maya.email);
  // The response is fetched while the first user is signed in, but only delivered after the second
  // one has signed in.
  const sendLateResponse = await holdUserDetails(page, backend);
  await signOut(page);
  await expect(page.getByRole('button', { name: 'Sign In' })).toBeVisible();
  expect(await readStoredData(page)).not.toMatch(
    /maya|lindqvist|fernhill|isLoggedIn|app_cookie|user_id/i,
  );

  // This refusal has no times limit, unlike the others, so it is cleared with an empty object
  // before the Login button is clicked.
  await backend.injectFaults({
    'home_mobile.query.get_user_details': { refuse: { message: 'Not now' } },
  });
  await signIn(page, tomas);
  await expect(page.getByText('Not now')).toBeVisible();
  await expect(page.getByText(/maya|lindqvist/i)).toHaveCount(0);
  await backend.injectFaults({});
  await page.getByRole('button', { name: 'Login' }).click();
  await expect(page.getByRole('button', { name: 'Profile' })).toBeVisible();

  await sendLateResponse();
  await openComposer(page);
  await expect(page.getByText('Tomás Ribeiro')).toBeVisible();
  // Loading the app again makes it rely on what it has stored, where an overwritten session or
  // user would show.
  await page.goto('/');
  await getButton(page, 'Profile').click();
  await expect(page.getByText(tomas.email)).toBeVisible();
  expect(await readStoredData(page)).not.toContain(maya.email);
});

/**
 * Holds the next response with the user's details, which also renews the session. Returns a function that
 * sends it.
 */
async function holdUserDetails(page: Page, backend: BackendControl): Promise<() => Promise<void>> {
  // A fresh session for the first user. If the app accepted this cookie from the late response, it
  // would replace the session of whoever is signed in by then.
  const renewedCookie = `a_t=${await backend.startSession(maya.email)}; Path=/chef/`;
  // The promise's resolve function is the route handler itself. It neither answers nor continues
  // the request, so the request stays pending until the returned function fulfils it.
  const heldRoute = new Promise<Route>((resolve) => {
    void page.route(/get_user_details$/, resolve, { times: 1 });
  });
  // These steps make the app request the user's details, so the route has to be in place already.
  await getButton(page, 'Profile').click();
  await getButton(page, 'Settings').click();
  await page.goBack();
  const route = await heldRoute;
  // The request reaches the backend now, while the session is valid, and the body is read at once.
  // Only the delivery to the page is postponed.
  const response = await route.fetch();
  const body = await response.body();
  await page.goBack();
  // The cookie travels in a header of its own, as a JSON array, next to the headers of the real
  // response.
  const headers = {
    ...response.headers(),
    'x-app-set-cookie': JSON.stringify([renewedCookie]),
  };
  // A route can be answered only once, so the returned function must not be called twice.
  return () => route.fulfill({ response, body, headers });
}

test('an expired session leads to the welcome page, and then to the link that was opened', async ({
  page,
  backend,
}) => {
  await page.goto('/');
  await signIn(page, maya);
  await expect(page.getByRole('button', { name: 'Profile' })).toBeVisible();
  // Close the page first. Otherwise, a running request could show the message just before the
  // reload.
  await page.goto('about:blank');
  await backend.endSessions();
  await page.goto('/home/leaderboard');
  // Check both at once, because the message disappears after a few seconds.
  await Promise.all([
    expect(page.getByText('Your session has ended.')).toBeVisible(),
    expect(page.getByRole('button', { name: 'Sign In' })).toBeVisible(),
  ]);
  // The check is repeated because the data may be deleted slightly later than the welcome page
  // appears.
  await expect.poll(() => readStoredData(page)).not.toMatch(/maya|isLoggedIn/i);
  await signIn(page, maya);
  await expect(page.getByRole('heading', { name: 'Leaderboard' })).toBeVisible();
});

/**
 * Ends the session when this request is sent. Otherwise, an earlier request could sign the user out
 * first.
 */
async function endSessionAt(call: RegExp, page: Page, backend: BackendControl): Promise<void> {
  // The sessions end before the request continues, so the backend receives exactly this request
  // with an expired session. With times: 1, a repetition after the next sign-in isn't affected.
  const end = async (route: Route) => {
    await backend.endSessions();
    await route.continue();
  };
  await page.route(call, end, { times: 1 });
}

test('drafts are restored when the same user signs in again after the session has expired', async ({
  page,
  backend,
}) => {
  const commentField = page.getByLabel('Add your comment');
  await page.goto('/');
  await signIn(page, maya);
  await openFirstPost(page);
  await commentField.fill('So well deserved');
  await endSessionAt(/comment_post_query$/, page, backend);
  await page.getByRole('button', { name: 'Send' }).click();
  await expect(page.getByText('Your session has ended.')).toBeVisible();

  await signIn(page, maya);
  await openFirstPost(page);
  await expect(commentField).toHaveValue('So well deserved');
  await commentField.fill('');
  await page.goBack();

  const groupName = page.getByLabel('Group Name');
  const publishButton = page.getByRole('button', { name: 'Publish' });
  // Starts from the Home button, so the same steps work before the session expires and after the
  // user has signed in again.
  const openForm = async () => {
    await page.getByRole('banner').getByRole('button', { name: 'Home' }).click();
    await page.getByRole('button', { name: 'Create Group' }).click();
  };
  await openForm();
  await groupName.fill('Early swimmers');
  await endSessionAt(/create_group_query$/, page, backend);
  await publishButton.click();
  await signIn(page, maya);
  await openForm();
  await expect(groupName).toHaveValue('Early swimmers');
  // The form still counts as unsaved.
  await page.goBack();
  // Cancel keeps the form open, so the restored group can still be published.
  await page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' }).click();
  await publishButton.click();
  await expect(page.getByText('Early swimmers').first()).toBeVisible();
  await expect(publishButton).toBeHidden();
  await page.goBack();

  const openInvitation = async () => {
    await page.getByRole('banner').getByRole('button', { name: 'Home' }).click();
    await page.getByRole('button', { name: 'Group Info: Parents and Carers' }).click();
    await page.getByRole('button', { name: 'Invite Members' }).click();
  };
  // The number in the name counts the chosen people. Finding this button after the second sign-in
  // shows that the selection was restored.
  const inviteButton = page.getByRole('button', { name: 'Invite (1)' });
  await openInvitation();
  await page.getByRole('checkbox', { name: /Amara Okafor/ }).click();
  await endSessionAt(/update_group_query$/, page, backend);
  await inviteButton.click();
  await signIn(page, maya);
  await openInvitation();
  await expect(inviteButton).toBeVisible();
});

test('an edited post is saved after the session has expired, but not as a new post', async ({
  page,
  backend,
}) => {
  // The text 'Lunch at' matches the post both before and after the edit, from 'Lunch at noon' to
  // 'Lunch at one'.
  const post = page.getByRole('article').filter({ hasText: 'Lunch at' });
  await openFeed(page);
  await publishPost(page, 'Lunch at noon');
  await post.getByRole('button', { name: 'More Options' }).click();
  await getButton(page, 'Edit').click();
  await page.getByLabel('Start a new conversation.').fill('Lunch at one');
  await endSessionAt(/feed_edit_query$/, page, backend);
  await getButton(page, 'Send').click();

  await signIn(page, maya);
  await openComposer(page);
  // The edited text must not turn up as the draft of a new post.
  await expect(postTextField(page)).toHaveValue('');
  await page.goBack();
  // The edit is saved without another click on Send. The locator must match a single article, so a
  // second post with this text would fail the check.
  await expect(post).toHaveText(/Lunch at one/);
});

test('the user can sign out of a rejected account, also after a reload', async ({
  page,
  backend,
}) => {
  const details = 'home_mobile.query.get_user_details';
  const rejection = { message: 'This account is closed' };
  const signInButton = page.getByRole('button', { name: 'Sign In' });
  await page.goto('/');
  // Only one request is refused, so the next user's details load normally.
  await backend.injectFaults({ [details]: { refuse: rejection, times: 1 } });
  await signIn(page, maya);
  await expect(page.getByText(rejection.message)).toBeVisible();
  await page.goBack();
  await signIn(page, tomas);
  await expect(page.getByRole('button', { name: 'Profile' })).toBeVisible();

  // This time the refusal meets a stored session at the start, where Logout has to offer the way
  // out.
  await backend.injectFaults({ [details]: { refuse: rejection, times: 1 } });
  await page.reload();
  await expect(page.getByText(rejection.message)).toBeVisible();
  await page.getByRole('button', { name: 'Logout' }).click();
  await expect(signInButton).toBeVisible();
  await signIn(page, maya);
  await expect(page.getByRole('button', { name: 'Profile' })).toBeVisible();
});

test("signing in works after a retry if the remote configuration couldn't be loaded", async ({
  page,
}) => {
  const configuration = '/config/remote.json';
  await page.route(configuration, (route) => route.abort());
  await page.goto('/');
  await page.getByRole('button', { name: 'Sign In' }).click();
  await expect(page.getByText('uncharted digital waters')).toBeVisible();
  // The form must not appear without the configuration, which can also send the user to the
  // website instead.
  await expect(page.getByLabel('Email')).toBeHidden();
  // The route is removed before the retry, as the new request would be aborted as well.
  await page.unroute(configuration);
  await page.getByRole('button', { name: 'Try Again' }).click();
  await expect(page.getByLabel('Email')).toBeVisible();
});
