import { fileURLToPath } from 'node:url';
import react from '@vitejs/plugin-react';
import { defineConfig } from 'vitest/config';
import { localCompany } from './tools/lib/local-company-plugin.mjs';

const source = fileURLToPath(new URL('./src', import.meta.url));

export default defineConfig({
  plugins: [react(), localCompany()],
  resolve: { alias: [{ find: /^#\//, replacement: `${source}/` }] },
  // What the first page weighs, compressed, is for `npm run bench` to say.
  build: { outDir: 'dist/web', emptyOutDir: true, chunkSizeWarningLimit: 5000 },
  server: { port: Number(process.env.PORT || 4200), strictPort: true, host: process.env.HOST },
  test: {
    include: ['src/**/*.test.{ts,tsx}', 'service/**/*.test.ts'],
    environment: 'node',
  },
});
