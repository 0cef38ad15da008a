/*
 * These tests follow a query from the search field to the list of results, as a user would enter
 * it. openSearch has to come before searchFor, which submits a query without waiting for its
 * results. The second test uses this to overlap two searches while the backend delays or refuses
 * chosen calls. The others change a found post and narrow the results by person, group and date.
 */
import type { Page } from '@playwright/test';
import { getButton } from './support/getButton';
import { getOpenView } from './support/getOpenView';
import { publishPost } from './support/newPost';
import { waitForPostPage } from './support/postPage';
import { selectResult } from './support/selectResult';
import { openFeed } from './support/signIn';
import { expect, test } from './support/test';

/**
 * The name serves as a key for faults and call counts and as the ending of the request's URL, so
 * all three depend on its exact spelling.
 */
const textSearch = 'feed_mobile.mutation.getTextSearchResultMutation';
const fileSearch = 'feed_mobile.mutation.getAttachmentResultMutation';
const field = (page: Page) => page.getByRole('search').getByRole('textbox');
/**
 * Matches every list item on the page, so counts are only right while no other list is shown.
 */
const hits = (page: Page) => page.getByRole('listitem');

async function openSearch(page: Page): Promise<void> {
  await getButton(page, 'Search').click();
  await expect(page.getByRole('heading', { name: 'Recent Searches' })).toBeVisible();
}

async function searchFor(page: Page, text: string): Promise<void> {
  await field(page).fill(text);
  await field(page).press('Enter');
}

test('edits and deletions of a search result show in the results and in the feed', async ({
  page,
}) => {
  await openFeed(page);
  await publishPost(page, 'Wombats are <b>bold</b>');

  await openSearch(page);
  await searchFor(page, 'wombats');
  // The array with one pattern also demands exactly one result. The tags have to appear as typed,
  // which shows that the post isn't rendered as HTML.
  await expect(hits(page)).toHaveText([/Wombats are <b>bold<\/b>$/]);
  await expect(hits(page).locator('mark')).toHaveText('Wombats');

  // The first click needs a single matching button, so this works only while the list holds one
  // result.
  const chooseMenuOption = async (option: string) => {
    await hits(page).getByRole('button').click();
    await waitForPostPage(page);
    await page.getByRole('article').getByRole('button', { name: 'More Options' }).click();
    await getButton(page, option).click();
  };
  await chooseMenuOption('Edit');
  await page.getByLabel('Start a new conversation.').fill('Wombats are shy');
  await getButton(getOpenView(page, 'Edit Post'), 'Send').click();
  await expect(page.getByRole('heading', { name: 'Edit Post' })).toBeHidden();
  await page.goBack();
  await expect(hits(page)).toHaveText([/Wombats are shy$/]);

  await chooseMenuOption('Delete');
  await getButton(page, 'Yes').click();
  await expect(page.getByText('No Data Found')).toBeVisible();
  await page.goBack();
  // An article must be visible first, because toBeHidden also passes on a page that hasn't loaded
  // anything yet.
  await expect(page.getByRole('article').first()).toBeVisible();
  await expect(page.getByText('Wombats')).toBeHidden();
});

test("late responses don't replace the results of a newer search", async ({ page, backend }) => {
  await openFeed(page);
  await openSearch(page);
  // With times: 1, only the first search, 'canteen', is delayed, so 'parking' overtakes it.
  await backend.injectFaults({ [textSearch]: { delay: 60_000, times: 1 } });
  // The wait starts before the search so that the response can't be missed. Both searches share
  // one URL, so the request's body has to tell them apart.
  const lateResponse = page.waitForResponse(
    (response) =>
      response.url().endsWith(textSearch) && /canteen/.test(`${response.request().postData()}`),
  );
  await searchFor(page, 'canteen');
  await searchFor(page, 'parking');
  await expect(hits(page).first()).toContainText(/parking/i);
  await backend.finishDelays();
  // Without this wait, the next check could pass just because the late response hadn't arrived.
  await lateResponse;
  await expect(hits(page).filter({ hasText: 'canteen' })).toHaveCount(0);
  expect(await backend.countCalls(textSearch)).toBe(2);

  await backend.injectFaults({ [textSearch]: { refuse: {}, times: 1 } });
  await searchFor(page, 'holidays');
  await getButton(page, 'Try Again').click();
  await expect(hits(page).first()).toContainText(/holidays/i);

  // Only the attachment search is refused, so the text results have to appear regardless.
  await backend.injectFaults({ [fileSearch]: { refuse: {}, times: 1 } });
  await searchFor(page, 'parking');
  await expect(hits(page).first()).toContainText(/parking/i);
  await page.getByRole('tab', { name: 'Attachments' }).click();
  await getButton(page, 'Try Again').click();
  await expect(getButton(page, 'Try Again')).toBeHidden();
  await getButton(page, 'Clear').click();
  await expect(hits(page)).toHaveCount(0);
});

test('search results can be filtered by people, groups and dates', async ({ page }) => {
  await openFeed(page);
  await openSearch(page);
  await field(page).pressSequentially('park');
  await expect(getButton(page, 'canteen')).toBeHidden();
  await expect(getButton(page, 'parking')).toBeVisible();
  await getButton(page, 'Clear').click();
  await getButton(page, 'Post created by me').click();
  await expect(field(page)).toHaveValue('Maya');
  await expect(hits(page).first()).toContainText('by Maya');

  await field(page).click();
  await getButton(page, 'Posted By:').click();
  await field(page).pressSequentially('ingr');
  await getButton(page, /^Ingrid Sørensen/).click();
  await expect(field(page)).toHaveValue('Ingrid Sørensen');
  await expect(hits(page).first()).toContainText('by Ingrid');

  await getButton(page, 'Filters').click();
  await expect(page.getByRole('tab', { name: 'Posted by 1' })).toBeVisible();
  await getOpenView(page, 'Filters').getByPlaceholder('Search').fill('tom');
  await selectResult(page.getByRole('checkbox', { name: 'Tomás Ribeiro' }));
  await page.getByRole('tab', { name: 'Groups 1' }).click();
  await page.getByRole('checkbox', { name: 'Product and Design' }).click();
  await getButton(page, 'Apply').click();
  await expect(field(page)).toHaveValue('Ingrid Sørensen, Tomás Ribeiro');
  await expect(page.getByText('results from selected groups')).toBeVisible();
  await expect(hits(page).filter({ hasText: 'by Tomás' }).first()).toBeVisible();

  await searchFor(page, 'team');
  await expect(page.getByText('Posted By:')).toBeHidden();
  const resultRows = getButton(page, /^(Posted|Replied) by/);
  await expect(resultRows.first()).toBeVisible();
  const narrowToDate = async (date: string) => {
    await getButton(page, 'Filters').click();
    await page.getByRole('tab', { name: 'Posted Date' }).click();
    await page.getByRole('checkbox', { name: date }).click();
    await getButton(page, 'Apply').click();
  };
  // Two days later, no post is from the last day.
  await page.clock.setFixedTime(Date.now() + 2 * 86_400_000);
  await narrowToDate('Within 1 day');
  await expect(page.getByText('No Data Found')).toBeVisible();
  // The same query finds posts again in the wider range, so the empty list came from the date
  // filter and not from the text.
  await narrowToDate('Within 1 year');
  await expect(resultRows.first()).toBeVisible();
  await getButton(page, 'Filters').click();
  await getButton(page, 'Reset All').click();
  await expect(page.getByText('results from selected groups')).toBeVisible();
  await getButton(page, 'See all').click();
  await expect(page.getByRole('heading', { name: 'Search Results' })).toBeVisible();
  // The wheel scrolls what lies under the pointer, so the pointer is moved there first.
  await page.mouse.move(200, 600);
  // The set outlives the attempts of toPass and keeps rows that have since left the page. Each
  // attempt reads the rows, scrolls by 800 pixels and checks the total, so the loop ends once at
  // least 26 different texts were seen.
  const seenResults = new Set<string>();
  await expect(async () => {
    for (const row of await resultRows.allInnerTexts()) seenResults.add(row);
    await page.mouse.wheel(0, 800);
    expect(seenResults.size).toBeGreaterThan(25);
  }).toPass({ intervals: [50] });
});
