import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, it } from 'vitest';

/** Removes comments and all characters that formatting may change. */
const normalize = (code: string) =>
  code.replace(/\/\*[\s\S]*?\*\/|^\s*\/\/.*/gm, '').replace(/[\s,]+/g, '');

/** A link to a file, and the code block below it. */
const example = /\]\(\.\.\/(\S+)\):\n\n```\w+\n([\s\S]*?)```/g;

const examples = readdirSync(import.meta.dirname)
  .filter((file) => file.endsWith('.md'))
  .flatMap((page) => {
    const text = readFileSync(join(import.meta.dirname, page), 'utf8');
    return [...text.matchAll(example)].map(([, path = '', code = '']) => ({ page, path, code }));
  });

it.each(examples)('$page shows the current code of $path', ({ path, code }) => {
  const source = normalize(readFileSync(join(import.meta.dirname, '..', path), 'utf8'));
  // Parts of a file are separated by an empty line.
  for (const part of code.split('\n\n')) expect(source).toContain(normalize(part));
});
