import { mkdirSync, writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { buildIfChanged } from './lib/build.mjs';
import { findChromium } from './lib/chromium.mjs';
import { startLocalBackend } from './lib/local-backend.mjs';

/**
 * Takes screenshots of the main screens in several widths, font sizes and languages, in light and
 * dark mode, and shows them side by side in dist/look/index.html. `npm run screenshots -- home settings`
 * takes only these two screens.
 */
const folder = 'dist/look';
const languages = ['English', 'German(Deutsch)', 'Arabic (عربى)'];
const devices = [320, 390, 1280].flatMap((width) => [100, 200].map((text) => ({ width, text })));
const account = { email: 'maya.lindqvist@fernhill.example', password: 'teamwork' };

/** @typedef {import('@playwright/test').Page} Page */
/** @type {Record<string, (page: Page, url: string) => Promise<unknown>>} Actions that open the screens, in this order. */
const screens = {
  welcome: async () => {},
  home: signIn,
  sheet: (page) => page.locator('article header > button').first().click(),
  post: async (page) => {
    await page.keyboard.press('Escape');
    await page.waitForTimeout(1000);
    await page.locator('article').first().locator('button:has(bdi)').last().click();
  },
  settings: (page, url) => page.goto(`${url}/home/account`),
};

/** @param {Page} page */
async function signIn(page) {
  await page.locator('section ion-button').first().click();
  for (const value of Object.values(account)) {
    await page.locator('form input').last().fill(value);
    await page.keyboard.press('Enter');
    await page.waitForTimeout(1000);
  }
  await page.locator('article').first().waitFor();
}

/** @param {Page} page @param {string} name @param {string} language */
async function takeScreenshots(page, name, language) {
  const tools = await page.context().newCDPSession(page);
  /** @type {string[]} */
  const pictures = [];
  for (const colorScheme of /** @type {const} */ (['light', 'dark'])) {
    for (const { width, text } of devices) {
      await page.emulateMedia({ colorScheme });
      await page.setViewportSize({ width, height: width > 1000 ? 800 : 844 });
      // The default font size in the settings of the browser.
      await tools.send('Page.setFontSizes', { fontSizes: { standard: (16 * text) / 100 } });
      await page.waitForTimeout(600);
      const picture = `${name}-${language.slice(0, 2)}-${colorScheme}-${width}-${text}.png`;
      await page.screenshot({ path: `${folder}/${picture}` });
      pictures.push(picture);
    }
  }
  await page.setViewportSize({ width: 390, height: 844 });
  await tools.send('Page.setFontSizes', { fontSizes: { standard: 16 } });
  return pictures;
}

await buildIfChanged();
mkdirSync(folder, { recursive: true });
const { url, stop } = await startLocalBackend();
const browser = await chromium.launch({ executablePath: findChromium() });

const requestedNames = process.argv.slice(2);
/** @type {string[][]} */
const rows = [];
for (const language of languages) {
  const viewport = { width: 390, height: 844 };
  const page = await browser.newPage({ viewport, isMobile: true, hasTouch: true });
  await page.goto(url);
  await page.locator('section button:has(bdi)').last().click();
  await page.locator('ion-modal').getByRole('button', { name: language, exact: true }).click();
  for (const [name, open] of Object.entries(screens)) {
    await page.waitForTimeout(1500);
    await open(page, url);
    await page.waitForTimeout(1500);
    if (requestedNames.length === 0 || requestedNames.includes(name))
      rows.push(await takeScreenshots(page, name, language));
  }
  await page.close();
}
await browser.close();
stop();

const lines = rows.sort().map((row) => row.map((each) => `<img src="${each}" title="${each}">`));
const style = 'body{background:#777}div{display:flex;gap:12px;margin:12px}img{height:640px}';
const content = lines.map((line) => `<div>${line.join('')}</div>`).join('');
writeFileSync(`${folder}/index.html`, `<!doctype html><style>${style}</style>${content}`);
console.log(`Open ${folder}/index.html`);
