/*
 * Tests the employee directory in two ways: moving through the organization chart, and handling a
 * very long list. The chart test first loads a person's levels, then delays the hierarchy query
 * and expects the chart to move on regardless. The list test replaces the search query with
 * replies computed from 50,000 generated people, so the scrolling and searching don't depend on
 * the backend's own data.
 */
import { getOpenView } from './support/getOpenView';
import { openSignedIn } from './support/signIn';
import { expect, maya, test } from './support/test';

const hierarchy = 'admin.query.user_org_hierarchy_query_fetch';

test('the organization chart shows cached levels without waiting for the backend', async ({
  page,
  backend,
}) => {
  await openSignedIn(page, maya, '/home/employeeDirectory');
  // The exact match keeps a name from also finding a longer name that contains it.
  const chartOf = (name: string) =>
    page.getByRole('button', { name: `Organisation Chart: ${name}`, exact: true });
  const selectedPerson = page.locator('li [aria-current]');
  const topMessage = page.getByText('You’ve reached the top of the chart!');
  // A click can miss the button while the list grows.
  await expect(async () => {
    // The short timeouts end a failed attempt early, so that toPass can click again. The selected
    // person is the proof that the click arrived.
    await chartOf('Tomás Ribeiro').first().click({ timeout: 5000 });
    await expect(selectedPerson).toContainText('Tomás Ribeiro', { timeout: 5000 });
  }).toPass();
  await expect(page.getByText('There are no employees reporting to Tomás Ribeiro')).toBeVisible();

  // From here a hierarchy reply takes 30 seconds, so the steps up to the release have to work with
  // what the chart has loaded before.
  await backend.injectFaults({ [hierarchy]: { delay: 30_000 } });
  await chartOf('Maya Lindqvist').click();
  await expect(selectedPerson).toContainText('Maya Lindqvist');
  await expect(chartOf('Tomás Ribeiro')).toBeVisible();
  // The fault is removed before the running delays are ended. In the other order, a query sent in
  // between would be held back again.
  await backend.injectFaults({});
  await backend.finishDelays();

  await chartOf('Tomás Ribeiro').click();
  await expect(selectedPerson).toContainText('Tomás Ribeiro');
  // The label counts the hidden levels above: "+2" leads from Tomás Ribeiro to Maya Lindqvist, and
  // "+1" from there to the top.
  await page.getByRole('button', { name: '+2 more level' }).click();
  await expect(selectedPerson).toContainText('Maya Lindqvist');
  await page.getByRole('button', { name: '+1 more level' }).click();
  await expect(topMessage).toBeVisible();
  await chartOf('Amara Okafor').click();
  await expect(selectedPerson).toContainText('Amara Okafor');
  await expect(page.getByText('There is no manager mapped to Amara Okafor')).toBeVisible();
  await chartOf('Ingrid Sørensen').click();
  await expect(selectedPerson).toContainText('Ingrid Sørensen');
  await page.goBack();
  await expect(page.getByRole('heading', { name: 'My team' })).toBeVisible();
});

test('a directory of 50,000 people can be scrolled and searched', async ({ page }) => {
  // Indexes 0 to 199 become "Ann 0" to "Ann 199", and 200 to 49,999 become "Zoe 200" to "Zoe
  // 49999". The first visible Zoe thus proves that the list was scrolled past 200 people.
  const people = Array.from({ length: 50_000 }, (_, index) => ({
    employee_user_id: index + 1,
    employee_full_name: `${index < 200 ? 'Ann' : 'Zoe'} ${index}`,
  }));
  await page.route(/search_employee_tags_query/, async (route) => {
    const { variables } = route.request().postDataJSON();
    const { search_term: requestedText, limit, offset } = variables;
    const result = people.filter(({ employee_full_name }) =>
      employee_full_name.includes(requestedText),
    );
    // Past the last match, slice returns a shorter or empty page, which is how the list can notice
    // its end.
    const employee_details = result.slice(offset, offset + limit);
    await route.fulfill({ json: { data: { fetchEmployeesSorted: { employee_details } } } });
  });
  await openSignedIn(page, maya, '/home/employeeDirectory');
  const list = getOpenView(page, 'Employee Directory').locator('ion-content');
  await expect(page.getByText('Ann 0')).toBeVisible();
  await list.hover();
  // Scrolls again without a pause until a Zoe appears. The 50 ms timeout keeps each round short.
  await expect(async () => {
    await page.mouse.wheel(0, 4000);
    await expect(page.getByText(/^Zoe/).first()).toBeVisible({ timeout: 50 });
  }).toPass({ intervals: [0] });
  // At least 200 people come before the first Zoe, so fewer than 150 buttons means that rows out
  // of view are not kept in the page.
  expect(await list.locator('button').count()).toBeLessThan(150);

  await page.getByRole('button', { name: 'Search', exact: true }).click();
  const field = page.getByPlaceholder('Search Users');
  // "Zoe 4999" matches 11 people: number 4999 itself and 49990 to 49999.
  await field.pressSequentially('Zoe 4999');
  await expect(page.getByText('Zoe 49990')).toBeVisible();
  await page.getByRole('button', { name: 'Clear' }).click();
  await expect(field).toBeFocused();
  await expect(page.getByText("We didn't find any user")).toBeVisible();
});
