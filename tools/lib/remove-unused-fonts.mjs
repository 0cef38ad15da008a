import { readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';

/*
 * Removes the fonts for Chinese, Japanese and Korean from the native projects. All phones have such
 * fonts, and ours are larger than the rest of the app. Only some computers need them.
 */
const projects = {
  android: 'android/app/src/main/assets/public/assets',
  ios: 'ios/App/App/public/assets',
};

const assets = projects[process.env.CAPACITOR_PLATFORM_NAME === 'ios' ? 'ios' : 'android'];
for (const file of readdirSync(assets)) {
  if (/^noto-sans-(sc|kr)-/.test(file)) rmSync(join(assets, file));
}
