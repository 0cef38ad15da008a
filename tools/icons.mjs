/*
 * Writes SVG files, Android resources, an Xcode color set and a bitmap straight into the project's
 * folders, replacing what is there. Theme colors come as pairs of a light and a dark value, and
 * the loops over the modes pick one of them. Paths are relative, so it has to run from the
 * project's root. Only the last step needs a browser.
 */
import { writeFileSync } from 'node:fs';
import { chromium } from '@playwright/test';
import { findChromium } from './lib/chromium.mjs';
import { getThemeColor, logoForAndroid, logoSvg } from './lib/logo.mjs';

/*
 * Draws the app icons and launch images for browsers, Android and iOS, based on the logo and the
 * theme. Run `npm run icons` after changing either.
 */
const canvas = getThemeColor('canvas');
const coral = getThemeColor('coral');
const accent = getThemeColor('accent');
/**
 * The tile looks the same in both modes, so it takes the light values only.
 */
const onTile = { head: getThemeColor('sun').light, body: '#fff', width: 6 };
const modes = /** @type {const} */ (['light', 'dark']);

/** @param {number} radius */
const tile = (radius) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 64 64">
  <title>Tavrin</title>
  <rect width="64" height="64" rx="${radius}" fill="${accent.light}"/>
  <g transform="translate(10.4 10.8) scale(.9)">${logoSvg(onTile)}
  </g>
</svg>
`;
writeFileSync('public/icon.svg', tile(15));

const android = 'android/app/src/main/res';
const icon = logoForAndroid({ ...onTile, size: 108, room: 116 });
const notification = logoForAndroid({ head: '#fff', body: '#fff', width: 7, size: 24, room: 48 });
/**
 * These names refer to the colors.xml files written below, so a single drawable follows the light
 * or dark mode. Renaming a color there breaks this reference.
 */
const launch = { head: '@color/coral', body: '@color/accent', width: 8, size: 288, room: 144 };
writeFileSync(`${android}/drawable/icon_mark.xml`, icon);
writeFileSync(`${android}/drawable/ic_app_logo.xml`, notification);
writeFileSync(`${android}/drawable/launch_mark.xml`, logoForAndroid(launch));
for (const mode of modes) {
  const folder = mode === 'dark' ? 'values-night' : 'values';
  // The ground of the icon is written only for light mode. Android falls back to `values` for a
  // color that `values-night` lacks, so the icon keeps it at night.
  const colours = { canvas, coral, accent, ...(mode === 'light' && { icon_ground: accent }) };
  const colorRules = Object.entries(colours).map(
    ([name, value]) => `    <color name="${name}">${value[mode]}</color>\n`,
  );
  writeFileSync(
    `${android}/${folder}/colors.xml`,
    `<resources>\n${colorRules.join('')}</resources>\n`,
  );
}

const ios = 'ios/App/App/Assets.xcassets';
for (const mode of modes) {
  const logo = logoSvg({ head: coral[mode], body: accent[mode], width: 8 });
  writeFileSync(
    `${ios}/LaunchMark.imageset/${mode}.svg`,
    `<svg xmlns="http://www.w3.org/2000/svg" width="96" height="96" viewBox="0 0 48 48">\n  <title>Tavrin</title>${logo}\n</svg>\n`,
  );
}
const colors = modes.map((mode) => {
  // Splits '#0a1b2c' into 0x0a, 0x1b and 0x2c. The canvas color needs six digits: '#fff' has only
  // one pair, which would leave green and blue undefined.
  const [red, green, blue] = (canvas[mode].match(/\w\w/g) ?? []).map((part) => `0x${part}`);
  // The entry without appearances is the default, and the dark one overrides it.
  return {
    idiom: 'universal',
    ...(mode === 'dark' && { appearances: [{ appearance: 'luminosity', value: mode }] }),
    color: { 'color-space': 'srgb', components: { red, green, blue, alpha: '1' } },
  };
});
const colorset = { colors, info: { author: 'xcode', version: 1 } };
writeFileSync(`${ios}/Canvas.colorset/Contents.json`, `${JSON.stringify(colorset, null, 2)}\n`);

// iOS needs a bitmap as the app icon, and rounds its corners itself.
const browser = await chromium.launch({ executablePath: findChromium() });
const page = await browser.newPage({ viewport: { width: 1024, height: 1024 } });
// Without the margin of the body, the square tile fills the whole screenshot and no white edge
// remains.
await page.setContent(`<style>body { margin: 0 }</style>${tile(0)}`);
await page.screenshot({ path: `${ios}/AppIcon.appiconset/icon.png` });
await browser.close();
