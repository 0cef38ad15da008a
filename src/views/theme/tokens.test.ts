import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

const files = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((path) => /\.(css|tsx)$/.test(path))
  .map((path) => ({ path, content: readFileSync(`src/${path}`, 'utf8') }));

/**
 * Browsers ignore an unknown custom property without an error, so the text or space would get a
 * wrong size.
 */
test('all custom properties in styles are defined', () => {
  const findNames = (content: string, pattern: RegExp) =>
    [...content.matchAll(pattern)].map(([, name]) => name);
  const set = new Set(files.flatMap(({ content }) => findNames(content, /(--[\w-]+)['"]?:/g)));
  const unknownTokens = files.flatMap(({ path, content }) =>
    findNames(content, /var\((--[\w-]+)\)/g)
      .filter((name) => !set.has(name))
      .map((name) => `${path}: ${name}`),
  );
  expect(unknownTokens).toEqual([]);
});
