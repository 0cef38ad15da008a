import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';
import { compileAhead } from './tools/lib/compile-ahead-plugin.mjs';
import { localCompany } from './tools/lib/local-company-plugin.mjs';
import { scriptPolicy } from './tools/lib/script-policy-plugin.mjs';

const source = fileURLToPath(new URL('./src', import.meta.url));
const classes = { class: true, function: false };

export default defineConfig({
  plugins: [react(), localCompany(), scriptPolicy(), compileAhead(['index', 'entrance', 'main'])],
  resolve: { alias: [{ find: /^#\//, replacement: `${source}/` }] },
  build: {
    outDir: 'dist/web',
    emptyOutDir: true,
    // What the first page weighs, compressed, is for `npm run bench` to say.
    chunkSizeWarningLimit: 5000,
    rolldownOptions: {
      // The toolkit doesn't say so itself: a part that nobody imports isn't needed.
      treeshake: {
        moduleSideEffects: [
          { test: /@ionic[\\/]core[\\/]components[\\/]ion-/, sideEffects: false },
        ],
      },
      output: {
        // Lines of the log stand under the name of the class that writes them.
        minify: { mangle: { keepNames: classes }, compress: { keepNames: classes } },
        // The main page comes in one piece: thirty small ones would cost more than they spare. A
        // post's own page is part of it, so that a tap opens it at once, and the one that shows the
        // website, so that it can say when that is out of reach.
        codeSplitting: {
          groups: [
            { name: 'index', tags: ['$initial'], priority: 1 },
            {
              name: 'entrance',
              test: /src[\\/]app[\\/](signInPages|start[\\/]deviceServices)/,
              priority: 1,
            },
            {
              name: 'main',
              test: /src[\\/](app[\\/](mainPages|home)|features[\\/]feed[\\/]details|shared[\\/]web)/,
            },
          ],
        },
      },
    },
  },
  server: { port: Number(process.env.PORT || 4200), strictPort: true, host: process.env.HOST },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'service/**/*.test.ts'],
    environment: 'node',
    // West of Greenwich a day that is read in the wrong zone is the day before.
    env: { TZ: 'America/New_York' },
    // A busy machine is no fault of the app.
    testTimeout: 30_000,
    // The app logs every event; a test shows its lines only when it fails.
    silent: 'passed-only',
  },
});
