/*
 * Checks the Markdown pages of the root and of `docs` against the code: quoted code must still
 * occur in the linked file, named paths must exist, and quoted test commands must find tests. The
 * three checks get their input from `findAll`, which runs a pattern over the raw text of the
 * pages. For commands with a title, spec files are imported with a mocked `test`, which collects
 * titles instead of running anything.
 */
import { existsSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it, vi } from 'vitest';

const root = join(import.meta.dirname, '..');
const pages = import.meta.glob<string>(['../*.md', './*.md'], {
  query: '?raw',
  import: 'default',
  eager: true,
});
/**
 * Without `eager`, a glob gives functions that import a file when called, so listing the files
 * runs none of them.
 */
const testFiles = {
  unit: import.meta.glob('../{src,service,docs}/**/*.test.{ts,tsx}'),
  e2e: import.meta.glob('../e2e/*.spec.ts'),
};

/** The titles of the end-to-end tests in the files that were imported. */
const titles = vi.hoisted((): string[] => []);

vi.mock('@playwright/test', () => {
  const test = Object.assign((title: string) => titles.push(title), {
    extend: () => test,
    use() {},
    beforeEach() {},
    describe: Object.assign((_title: string, addTests: () => void) => addTests(), {
      configure() {},
    }),
  });
  return { test, expect };
});

/** Removes comments and all characters that formatting may change. */
const normalize = (code: string) =>
  code.replace(/\/\*[\s\S]*?\*\/|^\s*\/\/.*/gm, '').replace(/[\s,]+/g, '');

const findAll = (pattern: RegExp) =>
  Object.entries(pages).flatMap(([page, text]) =>
    [...text.matchAll(pattern)].map(([, ...groups]) => ({ page, groups })),
  );

/** A link to a file, and the code block below it. */
const example = /\]\(\.\.\/(\S+)\):\n\n```\w+\n([\s\S]*?)```/g;

it.each(findAll(example))('$page shows the current code of $groups.0', ({ groups }) => {
  const [path = '', code = ''] = groups;
  const source = normalize(readFileSync(join(root, path), 'utf8'));
  // Parts of a file are separated by an empty line.
  for (const part of code.split('\n\n')) expect(source).toContain(normalize(part));
});

it('the docs name only files that exist', () => {
  const paths = findAll(/(?<![\w./-])((?:src|service|e2e|tools|docs)\/[\w./-]*\b)/g);
  expect(paths.filter(({ groups: [path = ''] }) => !existsSync(join(root, path)))).toEqual([]);
});

it.each(findAll(/npm run test:(unit|e2e) -- ([^#`\n]+)/g))(
  '$page: "test:$groups.0 $groups.1" runs tests',
  async ({ groups: [kind, options = ''] }) => {
    // An imported module is cached, so without this reset a second command for the same file would
    // collect no titles.
    vi.resetModules();
    titles.length = 0;
    // For example, `awards -g double tap` gives the files `awards` and the title `double tap`.
    const [files = '', title = ''] = options.trim().split(' -g ');
    for (const file of files.split(' ')) {
      const matches = Object.entries(testFiles[kind as keyof typeof testFiles]).filter(([path]) =>
        path.includes(file),
      );
      expect(matches, file).not.toEqual([]);
      if (title) for (const [, addTests] of matches) await addTests();
    }
    if (title) expect(titles).toContainEqual(expect.stringContaining(title));
  },
);
