import type { Browser, Page } from '@playwright/test';
import { chooseFiles } from './support/chooseFiles';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { openKeyboard } from './support/openKeyboard';
import { waitForPostPage } from './support/postPage';
import { scrollToRow } from './support/scrollToRow';
import { selectResult } from './support/selectResult';
import { setAccessRights } from './support/setAccessRights';
import { openSignedIn } from './support/signIn';
import { expect, ingrid, maya, test, tomas } from './support/test';
import { whileAppIsHidden } from './support/whileAppIsHidden';

const heading = (page: Page, name: string) => page.getByRole('heading', { name, exact: true });

async function openGroups(page: Page, account = maya): Promise<void> {
  await openSignedIn(page, account, '/home/myGroups');
  await expect(heading(page, 'Groups')).toBeVisible();
}

async function openAppAs(browser: Browser, account: typeof maya): Promise<Page> {
  const page = await browser.newPage();
  await openGroups(page, account);
  return page;
}

/** Starts on the feed of the group. */
async function openInformation(page: Page): Promise<void> {
  await page.locator('ion-toolbar').getByRole('button', { name: 'More Options' }).click();
  await page.getByText('Group Info').click();
  await expect(heading(page, 'About This Group')).toBeVisible();
}

async function choosePicture(page: Page): Promise<void> {
  await getButton(page, 'Group Image').click();
  await page.getByRole('tab', { name: 'Upload' }).click();
  await chooseFiles(getButton(page, 'Upload Group Image'), 'docs/app.png');
}

test('a new group keeps its uploaded picture after a reload, and can invite members', async ({
  page,
  browser,
}) => {
  await openGroups(page);
  await getButton(page, 'Create Group').click();
  await expect(getButton(page, 'Publish')).toBeDisabled();
  await choosePicture(page);
  await page.getByLabel('Group Name*').fill('Sunday Sailors');
  const selectedRow = getButton(page, 'Group Image').getByRole('presentation');
  await expect(selectedRow).toHaveJSProperty('complete', true);
  await page.goto('/home/myGroups');
  await getButton(page, 'Create Group').click();
  await expect(selectedRow).toHaveJSProperty('complete', true);
  await getButton(page, 'Publish').click();

  await expect(heading(page, 'Sunday Sailors').first()).toBeVisible();
  await getButton(page, 'Invite Members').click();
  const selectColleague = async (name: string) => {
    await page.getByPlaceholder('Search employees here..').fill(name);
    await selectResult(page.getByRole('checkbox', { name: new RegExp(name) }));
  };
  await selectColleague('Tomás Ribeiro');
  await selectColleague('Amara Okafor');
  await getButton(page, 'Invite (2)').click();
  await expect(page.getByText('Members added Successfully')).toBeVisible();

  const guest = await openAppAs(browser, tomas);
  const picture = getButton(guest, /Sunday Sailors/).getByRole('presentation');
  await expect(picture).toHaveJSProperty('complete', true);
  await expect(getButton(guest, /Sunday Sailors/)).toContainText('3 members');
});

test('a group that was created despite a lost response opens for editing, with the latest privacy settings', async ({
  page,
  backend,
}) => {
  const privacyButton = getButton(page, /Privacy Settings/);
  await openGroups(page);
  await getButton(page, 'Create Group').click();
  await page.getByLabel('Group Name*').fill('Night Owls');
  await backend.injectFaults({ 'feed.mutation.create_group_query': { lose: 'reply', times: 1 } });
  await getButton(page, 'Publish').click();
  await expect(getButton(page, 'Try Again')).toBeVisible();
  await page.goBack();
  await privacyButton.click();
  await page.getByRole('radio', { name: /Private Group/ }).click();
  await page.goBack();
  await expect(privacyButton).toContainText('Closed Group');
  await getButton(page, 'Publish').click();
  await expect(heading(page, 'Edit Group')).toBeVisible();
  await expect(getButton(getOpenView(page, 'Edit Group'), /Privacy Settings/)).toContainText(
    'Closed Group',
  );
  await getButton(page, 'Update').click();
  await expect(page.getByText('Group updated successfully')).toBeVisible();
  await getButton(page, /Night Owls/).click();
  await openInformation(page);
  await expect(getOpenView(page, 'About This Group').getByText('Closed Group')).toBeVisible();
});

test("the message about cut-off text doesn't cover the field", async ({ page }) => {
  await openSignedIn(page, undefined, '/home/new-group');
  const field = page.getByLabel('Group Description');
  await field.fill('x'.repeat(200));
  await openKeyboard(page, 360);
  await field.press('x');
  const message = page.locator('ion-toast .toast-wrapper');
  await expect(message).toContainText('The rest was cut off.');
  await expect(async () => {
    const [messageBox, fieldBox] = await Promise.all([message.boundingBox(), field.boundingBox()]);
    expect(messageBox && messageBox.y + messageBox.height).toBeLessThanOrEqual(fieldBox?.y ?? 0);
  }).toPass({ timeout: 1000 });
});

test('a user becomes a member of a private group after an admin approves the request', async ({
  page,
  browser,
  backend,
}) => {
  await openGroups(page);
  await getButton(page, 'Create Group').click();
  await page.getByLabel('Group Name*').fill('Night Owls');
  await getButton(page, /Privacy Settings/).click();
  await page.getByRole('radio', { name: /Private Group/ }).click();
  await page.getByRole('checkbox').click();
  await getButton(page, 'Update').click();
  await expect(getButton(page, /Privacy Settings/)).toContainText('Closed Group');
  await getButton(page, 'Publish').click();
  await expect(heading(page, 'Night Owls').first()).toBeVisible();

  const applicant = await openAppAs(browser, ingrid);
  await applicant.getByRole('tab', { name: 'Other Groups' }).click();
  // The newest group is loaded last. A click can miss it while the list grows.
  await expect(async () => {
    await getButton(applicant, /Night Owls/).click({ timeout: 10_000 });
    await expect(heading(applicant, 'Night Owls').first()).toBeVisible({ timeout: 10_000 });
  }).toPass();
  await expect(applicant.getByText('Discussions can only be viewed')).toBeVisible();
  await openInformation(applicant);
  await getButton(getOpenView(applicant, 'Night Owls'), 'Join Group').click();
  await expect(heading(applicant, 'Groups')).toBeVisible();

  await openInformation(page);
  await getButton(page, /^Members \(1\)/).click();
  await getButton(page, /Take action on pending request/).click();
  const decision = 'feed.mutation.action_group_query';
  await backend.injectFaults({ [decision]: { lose: 'request', times: 1 } });
  await getButton(page, 'Approve: Ingrid Sørensen').click();
  // Approving is idempotent, so the app sends it again without asking.
  await getButton(page, 'Try Again').click();
  await expect(heading(page, 'Pending Request')).toBeHidden();
  await expect(page.getByText('ingrid.sorensen@fernhill.example')).toBeVisible();
  await expect(getButton(page, /Take action on pending request/)).toBeHidden();
  await page.goBack();
  await expect(getButton(page, /^Members \(2\)/)).toBeVisible();
});

test('edits of a group by two admins at once are both saved', async ({ page, browser }) => {
  const openForm = async (admin: Page) => {
    await getButton(admin, /Product and Design.*members/).click();
    await openInformation(admin);
    await getButton(admin, /^Closed Group/).click();
    await expect(admin.getByLabel('Group Name*')).toHaveValue('Product and Design');
  };
  await openGroups(page);
  await openForm(page);
  const otherPage = await openAppAs(browser, maya);
  await openForm(otherPage);
  await otherPage.getByLabel('Group Name*').fill('Product and Research');
  await choosePicture(otherPage);
  await getButton(otherPage, 'Update').click();
  await expect(heading(otherPage, 'Product and Research')).toBeVisible();

  await page.getByLabel('Group Description').fill('Ask us anything.');
  await getButton(page, 'Update').click();
  await expect(heading(page, 'Product and Research')).toBeVisible();
  const aboutSection = page.locator('section', { hasText: 'Ask us anything.' });
  await expect(aboutSection.getByRole('presentation')).toHaveJSProperty('complete', true);
});

test("the forms of a group keep their input while the user isn't an admin", async ({ page }) => {
  let isAdmin = true;
  await page.route(/get_groups_mobile/, async (route) => {
    const response = await route.fetch();
    const { data } = await response.json();
    data.getMobileSpecificGroup.group_details.is_admin = String(isAdmin);
    await route.fulfill({ response, json: { data } });
  });
  const setAdmin = (value: boolean) =>
    whileAppIsHidden(page, async () => {
      isAdmin = value;
    });
  const noAccessMessage = page.getByText(/You don't have a access to this page/);
  await openGroups(page);
  await getButton(page, /Product and Design.*members/).click();
  await openInformation(page);

  await getButton(page, /^Closed Group/).click();
  const description = page.getByLabel('Group Description');
  await description.fill('Ask us anything.');
  await setAdmin(false);
  await expect(noAccessMessage).toBeVisible();
  await expect(description).toHaveValue('Ask us anything.');
  await expect(getButton(page, 'Update')).toBeDisabled();
  await setAdmin(true);
  await expect(noAccessMessage).toBeHidden();
  await getButton(page, 'Update').click();
  await expect(page.getByText('Ask us anything.')).toBeVisible();

  await getButton(page, 'Invite Members').click();
  await page.getByRole('checkbox', { name: /Amara Okafor/ }).click();
  await setAdmin(false);
  await expect(noAccessMessage).toBeVisible();
  await expect(page.getByRole('listitem').getByText('Amara Okafor')).toBeVisible();
  await setAdmin(true);
  await getButton(page, 'Invite (1)').click();
  await expect(page.getByText('Users added to group successfully')).toBeVisible();
});

test('admins can forbid members to post and comment, and can still comment themselves', async ({
  page,
  browser,
}) => {
  const commentOn = async (reader: Page) => {
    await getButton(reader, /Parents and Carers/).click();
    await reader.getByRole('article').first().click();
    await waitForPostPage(reader);
    return reader.getByLabel('Add your comment');
  };
  await openGroups(page);
  await getButton(page, /Parents and Carers/).click();
  await openInformation(page);
  await getButton(page, 'Content Restrictions').click();
  const members = page.getByRole('region', { name: 'Group Members' });
  await members.getByRole('checkbox', { name: 'Start a discussion thread' }).click();
  await members.getByRole('checkbox', { name: 'Comment on a discussion thread' }).click();
  await getButton(page, 'Update').click();
  await expect(members).toBeHidden();

  await page.goto('/home/myGroups');
  await expect(await commentOn(page)).toBeVisible();
  const member = await openAppAs(browser, tomas);
  await expect(await commentOn(member)).toBeHidden();
  await member.goto(member.url().replace(/post.*/, 'new-post'));
  await expect(member.getByText("You can't post in this group.")).toBeVisible();
});

test("leaving a group removes it from all lists of the user's groups", async ({ page }) => {
  await openGroups(page);
  const card = getButton(page, /Volunteering Days/);
  await card.click();
  await openInformation(page);
  await expect(getButton(page, 'Leave Group')).toBeVisible();
  await expect(getButton(page, 'Archive Group')).toBeHidden();
  await getButton(page, 'Leave Group').click();
  await getButton(page, 'Yes, Leave').click();
  await expect(heading(page, 'Groups')).toBeVisible();
  await expect(card).toBeHidden();
  await page.getByRole('tab', { name: 'Other Groups' }).click();
  await expect(card).toBeVisible();

  await getButton(page, 'Go Back').click();
  await page.getByRole('banner').getByRole('button', { name: 'Home' }).click();
  const switcher = page.locator('ion-modal');
  await expect(switcher.getByText('Lunchtime Runners')).toBeVisible();
  await expect(switcher.locator('section').first()).not.toContainText('Volunteering Days');
});

test('leaving the group on the home page shows the home feed again', async ({ page }) => {
  await openSignedIn(page);
  const titleButton = page
    .getByRole('banner')
    .getByRole('button', { name: /Home|Lunchtime Runners/ });
  await titleButton.click();
  await getButton(page, /^Lunchtime Runners/).click();
  await expect(titleButton).toHaveText('Lunchtime Runners');
  await titleButton.click();
  await getButton(page, 'Group Info: Lunchtime Runners').click();
  await getButton(page, 'Leave Group').click();
  await getButton(page, 'Yes, Leave').click();
  await expect(titleButton).toHaveText('Home');
});

test('the member list stays complete while admins change and a member is removed', async ({
  page,
}) => {
  await openGroups(page);
  await getButton(page, /Parents and Carers/).click();
  await openInformation(page);
  await getButton(page, /^Members \(72\)/).click();
  const emails = page.getByText(/@fernhill\.example$/);
  await expect(emails.first()).toBeVisible();
  const actionButtons = getButton(page, /^More Options: /);
  const admins = page.getByText('Admin', { exact: true });
  await expect(admins).toHaveCount(3);
  await actionButtons.nth(5).click();
  await getButton(page, 'Add as admin').click();
  await expect(admins).toHaveCount(4);
  // After the removal, this person is listed among the other members, far below the loaded rows.
  await getButton(page, 'More Options: 최 민준').click();
  await getButton(page, 'Remove as admin').click();
  await expect(admins).toHaveCount(3);
  const readDown = async (count: number) => {
    const seenEmails = new Set<string>();
    await page.mouse.move(200, 600);
    await expect(async () => {
      for (const email of await emails.allInnerTexts()) seenEmails.add(email);
      await page.mouse.wheel(0, 600);
      expect(seenEmails.size).toBeGreaterThanOrEqual(count);
    }).toPass({ intervals: [50] });
    return seenEmails;
  };
  await readDown(45);
  const removedEmail = (await emails.last().textContent()) ?? '';
  const row = page.locator('div', { hasText: removedEmail, has: actionButtons }).last();
  await scrollToRow(row);
  await row.getByRole('button', { name: /^More Options: / }).click();
  await getButton(page, 'Remove from group').click();
  await expect(page.getByText('User has been removed from group.')).toBeVisible();
  await expect(page.getByText(removedEmail)).toBeHidden();
  // Move the mouse off the toast, which doesn't scroll the page.
  await page.mouse.move(200, 400);
  await expect(async () => {
    await page.mouse.wheel(0, -10_000);
    await expect(page.getByText(maya.email)).toBeInViewport({ timeout: 200 });
  }).toPass();
  expect(await readDown(71)).not.toContain(removedEmail);
  await page.goBack();
  await expect(getButton(page, /^Members \(71\)/)).toBeVisible();
});

test("the app shows why the backend rejected a change, and doesn't apply it", async ({
  page,
  backend,
}) => {
  const rejection = { message: 'Not while the office is closed' };
  await backend.injectFaults({
    'feed.mutation.action_group_query': { refuse: rejection },
    'feed.query.group_query_archival': { refuse: rejection },
    'feed.mutation.update_group_query': { refuse: rejection },
  });
  const message = page.getByText(rejection.message);
  const closeMessage = async () => {
    await expect(message).toBeVisible();
    await getButton(page, 'OK').click();
    await expect(message).toBeHidden();
  };
  await openGroups(page);
  await getButton(page, /Parents and Carers/).click();
  await openInformation(page);
  await getButton(page, 'Archive Group').click();
  await getButton(page, 'Yes, Archive').click();
  await closeMessage();
  await expect(getButton(page, 'Archive Group')).toBeVisible();

  await getButton(page, 'Invite Members').click();
  await page.getByRole('checkbox', { name: /Amara Okafor/ }).click();
  await getButton(page, 'Invite (1)').click();
  await closeMessage();
  await expect(getButton(page, 'Invite (1)')).toBeEnabled();
  await getButton(page, 'Cancel').click();

  await getButton(page, /^Members \(72\)/).click();
  await getButton(page, /Take action on pending request/).click();
  const approveButtons = getButton(page, /^Approve: /);
  await approveButtons.first().click();
  await closeMessage();
  await expect(approveButtons).toHaveCount(3);
});

test("groups can't be opened from anywhere if the user has no access to them", async ({ page }) => {
  await setAccessRights(page, { groupAccess: false });
  await openGroups(page);
  const noAccessMessage = page.getByText(/You don't have a access to this page/);
  await expect(noAccessMessage).toBeVisible();
  await getButton(page, 'Go Back').click();
  const appBar = page.getByRole('banner');
  await expect(appBar.getByText('Home')).toBeVisible();
  await expect(appBar.getByRole('button', { name: 'Home' })).toBeHidden();
  const inGroup = page.getByRole('article').filter({ hasText: 'Everyone at Fernhill' });
  await expect(inGroup.first()).toBeVisible();
  await expect(getButton(page, 'Everyone at Fernhill')).toHaveCount(0);
  await getButton(page, 'Profile').click();
  await expect(getButton(page, 'My Budgets')).toBeVisible();
  await expect(getButton(page, 'Groups')).toBeHidden();
  await page.goto('/home/new-group');
  await expect(noAccessMessage).toBeVisible();
});
