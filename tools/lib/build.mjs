import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

/** @typedef {{ inputs: string[]; options: import('vite').BuildEnvironmentOptions }} Part */

const sharedInputs = ['package-lock.json', 'tsconfig.json', 'vite.config.ts', 'tools/lib'];

/** @type {Record<string, Part>} */
const buildTargets = {
  web: { inputs: ['index.html', 'public', 'src'], options: {} },
  service: {
    inputs: ['service', 'src'],
    options: { ssr: 'service/main.ts', copyPublicDir: false },
  },
};

/** Builds the app into `dist/web` and the local backend into `dist/service`, if their sources changed. */
export async function buildIfChanged() {
  await Promise.all(Object.entries(buildTargets).map(([name, part]) => buildTarget(name, part)));
}

/**
 * @param {string} name
 * @param {Part} part
 */
async function buildTarget(name, { inputs, options }) {
  const target = join('dist', name);
  const stamp = fingerprint([...sharedInputs, ...inputs]);
  if (
    existsSync(join(target, '.stamp')) &&
    readFileSync(join(target, '.stamp'), 'utf8') === stamp
  ) {
    return;
  }
  console.log(`Building the ${name === 'web' ? 'app' : 'local backend'} …`);
  const { build } = await import('vite');
  // A running backend may use the old folder, so replace it only after the build has succeeded.
  const draft = `${target}.${process.pid}`;
  try {
    await build({
      logLevel: 'warn',
      build: { ...options, outDir: draft, emptyOutDir: true, reportCompressedSize: false },
    });
    writeFileSync(join(draft, '.stamp'), stamp);
    rmSync(target, { recursive: true, force: true });
    renameSync(draft, target);
  } finally {
    rmSync(draft, { recursive: true, force: true });
  }
}

/** Environment variables that Vite writes into a build. */
const settings = () => Object.entries(process.env).filter(([name]) => name.startsWith('VITE_'));

/** @param {string[]} paths */
function fingerprint(paths) {
  const hash = createHash('sha256').update(JSON.stringify(settings()));
  for (const path of paths.flatMap(filesUnder)) {
    hash.update(`${path}\0`).update(readFileSync(path)).update('\0');
  }
  return hash.digest('hex');
}

/**
 * @param {string} path
 * @returns {string[]}
 */
function filesUnder(path) {
  if (!existsSync(path)) return [];
  if (path.includes('.test.')) return [];
  const entries = readEntries(path);
  return entries ? entries.flatMap((entry) => filesUnder(join(path, entry))) : [path];
}

/** @param {string} path */
function readEntries(path) {
  try {
    return readdirSync(path).sort();
  } catch {
    return undefined;
  }
}
