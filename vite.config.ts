import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';
import { compileAhead } from './tools/lib/compile-ahead-plugin.mjs';
import { localBackend } from './tools/lib/local-backend-plugin.mjs';
import { scriptPolicy } from './tools/lib/script-policy-plugin.mjs';

const source = fileURLToPath(new URL('./src', import.meta.url));
const classes = { class: true, function: false };

export default defineConfig({
  plugins: [react(), localBackend(), scriptPolicy(), compileAhead(['index', 'entrance', 'main'])],
  resolve: { alias: [{ find: /^#\//, replacement: `${source}/` }] },
  build: {
    outDir: 'dist/web',
    emptyOutDir: true,
    // Disables the warning about large files. `npm run bench` checks the size of the first page instead.
    chunkSizeWarningLimit: 5000,
    rolldownOptions: {
      // Ionic doesn't mark its components as free of side effects, so unused ones would stay in the bundle.
      treeshake: {
        moduleSideEffects: [
          { test: /@ionic[\\/]core[\\/]components[\\/]ion-/, sideEffects: false },
        ],
      },
      output: {
        // Log lines contain the names of classes.
        minify: { mangle: { keepNames: classes }, compress: { keepNames: classes } },
        // The main page is one chunk, because thirty small ones would load more slowly. It includes
        // the page of a post, which opens without a delay, and the web view page, which must be
        // able to show its error message offline.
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
              test: /src[\\/](app[\\/]mainPages|features[\\/]feed[\\/]details|shared[\\/]web)/,
            },
          ],
        },
      },
    },
  },
  server: { port: Number(process.env.PORT || 4200), strictPort: true, host: process.env.HOST },
  test: {
    include: ['{src,service,docs}/**/*.test.{ts,tsx}'],
    environment: 'node',
    // Takes half the time of a new process for each file, and isolates the files as well.
    pool: 'vmForks',
    // Run tests west of Greenwich, where a local date that is parsed as UTC becomes the day before.
    env: { TZ: 'America/New_York' },
    // Tests can be slow when other programs use the processor.
    testTimeout: 30_000,
    setupFiles: 'tools/lib/unit-test-setup.mjs',
    // The app logs every event, so print the log of failed tests only.
    silent: 'passed-only',
  },
});
