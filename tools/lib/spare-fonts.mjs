import { readdirSync, rmSync } from 'node:fs';
import { join } from 'node:path';

/*
 * Every phone has Chinese, Japanese and Korean letters. Ours weigh more than the rest of the app, and
 * are for computers that have none: the phones' projects go without them.
 */
const projects = {
  android: 'android/app/src/main/assets/public/assets',
  ios: 'ios/App/App/public/assets',
};

const assets = projects[process.env.CAPACITOR_PLATFORM_NAME === 'ios' ? 'ios' : 'android'];
for (const file of readdirSync(assets)) {
  if (/^noto-sans-(sc|kr)-/.test(file)) rmSync(join(assets, file));
}
