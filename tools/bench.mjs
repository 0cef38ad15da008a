/*
 * Builds the app and the benchmarks, then runs the benchmarks one after another and prints a line
 * for each result. The packages have to be installed before Vite is imported, which is why that
 * import is dynamic and comes late.
 */
import { readdirSync } from 'node:fs';
import { pathToFileURL } from 'node:url';
import { buildIfChanged } from './lib/build.mjs';
import { ensureChromium } from './lib/chromium.mjs';
import { installPackages, stop } from './lib/install.mjs';

installPackages();
if (!ensureChromium()) {
  stop('No browser found: install Chromium or Chrome, or name its program in CHROMIUM.');
}
await buildIfChanged();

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
  // For example, feed.bench.ts is loaded from dist/bench/measurements/feed.bench.js. A dynamic
  // import would resolve a plain relative path against this script's folder instead of the working
  // directory.
  const file = pathToFileURL(`${outDir}/${name.replace(/\.ts$/, '.js')}`).href;
  /** @type {{ default: import('./bench/measurement').Measure }} */
  const { default: measure } = await import(file);
  for (const { name: description, ratio, maxRatio, detail } of await measure()) {
    // A ratio of NaN, from a measurement that found nothing, compares as false and so counts as
    // failed.
    const resultSign = ratio <= maxRatio ? '✓' : '✗';
    console.log(
      `${resultSign} ${description}: ${ratio.toFixed(2)} times (at most ${maxRatio}; ${detail})`,
    );
  }
}
