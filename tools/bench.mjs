import { readdirSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { buildWhatChanged } from './lib/build.mjs';
import { provideChromium } from './lib/chromium.mjs';
import { installPackages, stop } from './lib/install.mjs';

installPackages();
if (!provideChromium()) {
  stop('No browser found: install Chromium or Chrome, or name its program in CHROMIUM.');
}
await buildWhatChanged();

// Bundle the benchmarks like the app. The development server would distort the results.
const { build } = await import('vite');
const names = readdirSync('tools/bench').filter((name) => name.endsWith('.bench.ts'));
const outDir = 'dist/bench/measurements';
await build({
  logLevel: 'warn',
  build: {
    ssr: true,
    outDir,
    emptyOutDir: true,
    copyPublicDir: false,
    rolldownOptions: { input: names.map((name) => `tools/bench/${name}`) },
  },
});

for (const name of names) {
  const file = pathToFileURL(`${outDir}/${name.replace(/\.ts$/, '.js')}`).href;
  /** @type {{ default: import('./bench/measurement').Measure }} */
  const { default: measure } = await import(file);
  for (const { name: what, ratio, atMost, detail } of await measure()) {
    const mark = ratio <= atMost ? '✓' : '✗';
    console.log(`${mark} ${what}: ${ratio.toFixed(2)} times (at most ${atMost}; ${detail})`);
  }
}
