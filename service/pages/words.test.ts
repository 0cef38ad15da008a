/*
 * Checks that each entry of words.json has exactly the languages of the message files, with
 * pt_BR.json counting as pt-BR.
 */
import { expect, test } from 'vitest';
import words from './words.json';

const languages = Object.keys(import.meta.glob('../../src/messages/*.json')).map((path) =>
  (/(\w+)\.json$/.exec(path)?.[1] ?? '').replace('_', '-'),
);

test.each(Object.entries(words))('%s is translated into all languages of the app', (_, texts) => {
  expect(Object.keys(texts).sort()).toEqual(languages.sort());
});
