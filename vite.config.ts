import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';
import { localCompany } from './tools/lib/local-company-plugin.mjs';

const source = fileURLToPath(new URL('./src', import.meta.url));
const classes = { class: true, function: false };

export default defineConfig({
  plugins: [react(), localCompany()],
  resolve: { alias: [{ find: /^#\//, replacement: `${source}/` }] },
  build: {
    outDir: 'dist/web',
    emptyOutDir: true,
    // What the first page weighs, compressed, is for `npm run bench` to say.
    chunkSizeWarningLimit: 5000,
    // Lines of the log stand under the name of the class that writes them.
    rolldownOptions: {
      output: { minify: { mangle: { keepNames: classes }, compress: { keepNames: classes } } },
    },
  },
  server: { port: Number(process.env.PORT || 4200), strictPort: true, host: process.env.HOST },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'service/**/*.test.ts'],
    environment: 'node',
    // The app logs every event; a test shows its lines only when it fails.
    silent: 'passed-only',
  },
});
