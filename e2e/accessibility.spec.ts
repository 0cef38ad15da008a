import AxeBuilder from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { routes } from '#/app/routes';
import { notBuiltYet } from '#/navigation/pages/pageTable';
import { expect, maya, test } from './frame/journey';
import { signIn } from './frame/signIn';

/** What would keep somebody from using what is on the screen, in the light look and in the dark one. */
async function problemsOf(page: Page): Promise<string[]> {
  const found: string[] = [];
  for (const colorScheme of ['light', 'dark'] as const) {
    await page.emulateMedia({ colorScheme });
    const { violations } = await new AxeBuilder({ page }).analyze();
    for (const { id, nodes } of violations) {
      found.push(...nodes.map(({ target, html }) => `${colorScheme} ${id}: ${target} ${html}`));
    }
  }
  return found;
}

/** Looks at what has come, and again while pages still move. */
async function expectNoProblem(page: Page, message: string): Promise<void> {
  await expect(page.getByText('Powered By')).toBeHidden();
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(600);
  await expect
    .configure({ soft: true })
    .poll(() => problemsOf(page), { message })
    .toEqual([]);
}

test('everybody can use every page that has an address', async ({ page }) => {
  test.setTimeout(600_000);
  await page.goto('/');
  await expectNoProblem(page, 'welcome');
  await signIn(page, maya);
  await expect(page.getByRole('article').first()).toBeVisible();
  /** What stands for the names in addresses. */
  const examples: Readonly<Record<string, string>> = await (
    await page.request.get('/__company/examples')
  ).json();

  const addresses = Object.values(routes)
    .filter((entry) => (entry.page as unknown) !== notBuiltYet)
    .flatMap(({ address = [] }) => (typeof address === 'string' ? address : Object.keys(address)))
    .map((address) => address.replace(/:(\w+)/g, (name, id) => examples[id] ?? name))
    .filter((address) => !address.includes(':'));
  expect(addresses.length).toBeGreaterThan(8);
  for (const address of addresses) {
    await page.goto(`/home/${address}`);
    await expectNoProblem(page, address);
  }
});

test('everybody can use what opens above the pages', async ({ page }) => {
  await page.goto('/');
  await page.getByRole('button', { name: 'Sign In' }).click();
  await expectNoProblem(page, 'sign-in');
  await page.goBack();
  await signIn(page, maya);

  const press = (name: string) => page.getByRole('button', { name, exact: true }).first().click();
  const opened: Readonly<Record<string, () => Promise<void>>> = {
    'the menu': () => press('Profile'),
    'what can be created': () => press('Appreciate'),
    'the groups': () => page.getByRole('banner').getByRole('button', { name: 'Home' }).click(),
    'what can be done with a post': () => press('More Options'),
  };
  for (const [what, open] of Object.entries(opened)) {
    await expect(page.getByRole('article').first()).toBeVisible();
    await open();
    await expectNoProblem(page, what);
    await page.goBack();
    await page.waitForTimeout(600);
  }
});
