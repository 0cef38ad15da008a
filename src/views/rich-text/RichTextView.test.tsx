import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, expect, test, vi } from 'vitest';
import type { BaseBlock } from '#/core/rich-text/baseBlock';
import { foldedMessage } from '#/core/rich-text/paragraphs';
import { coreValue, link, person, sampleMessage } from '#/core/rich-text/sampleMessage';
import { text } from '#/messages/text';
import { RichTextView } from './RichTextView';

afterEach(() => vi.restoreAllMocks());

/** Formats a part of a text with its entities and styles, such as "{LINK BOLD: world}". */
const formatBlock = ({ segmentText, inlineStyles, entityTypes }: BaseBlock) => {
  const marks = [...entityTypes, ...inlineStyles].join(' ');
  return marks ? `{${marks}: ${segmentText}}` : segmentText;
};

/**
 * Returns one line for each paragraph, with an empty line before those that have a larger margin.
 */
const blocksOf = (message: string) =>
  foldedMessage(message)
    .paragraphs.map(
      ({ isApart, children }) => (isApart ? '\n' : '') + children.map(formatBlock).join(''),
    )
    .join('\n');

const markupOf = (message: string) => renderToStaticMarkup(<RichTextView message={message} />);
const visibleText = (message: string) =>
  markupOf(message)
    .replace(/<\/(p|h\d|blockquote)>(?=<)(?!<\/div>)/g, '\n')
    .replace(/<[^>]+>/g, '')
    .replace(/&(lt|gt|quot);/g, (_, name: 'lt' | 'gt' | 'quot') => htmlEntities[name]);
const htmlEntities = { lt: '<', gt: '>', quot: '"' };

const ann = person('Ann Lee', '7');
const item = (text: string, depth = 0) => ({ text, type: 'ordered-list-item', depth });
const emojiFirst = {
  blocks: [
    {
      text: '🎉 hi Ann!',
      entityRanges: [
        { key: 0, offset: 0, length: 2 },
        { key: 1, offset: 7, length: 3 },
        { key: 9, offset: 3, length: 3 },
      ],
      inlineStyleRanges: [{ offset: 9, length: 1, style: 'BOLD' }],
    },
  ],
  entityMap: { 0: { type: 'emoji', data: {} }, 1: ann },
};

test.each<[what: string, message: string, blocks: string, expectedText?: string]>([
  [
    'a style in the middle of a text',
    sampleMessage({ text: 'Hello new world', marks: [['new', 'BOLD']] }),
    'Hello {BOLD: new} world',
    'Hello new world',
  ],
  [
    'the name of a mention only once, even if a style covers half of it',
    sampleMessage({
      text: 'Thanks A. Lee!',
      marks: [
        ['A. Lee', ann],
        ['Lee!', 'ITALIC'],
      ],
    }),
    'Thanks {mention ITALIC: A. Lee}{ITALIC: !}',
    'Thanks Ann Lee!',
  ],
  [
    'core values, but no deleted people',
    sampleMessage({
      text: 'x #own it',
      marks: [
        ['#own it', coreValue('#ownit', '3')],
        ['x ', person('null', '')],
      ],
    }),
    '{mention: x }{#mention: #own it}',
    '#ownit',
  ],
  [
    'a repeated mention, which older versions stored without its position',
    sampleMessage({
      text: 'Thanks Ann Lee, thanks Ann Lee',
      marks: [
        ['Ann Lee', ann],
        ['@ann_lee', ann],
      ],
    }),
    'Thanks {mention: Ann Lee}, thanks Ann Lee',
    'Thanks Ann Lee, thanks Ann Lee',
  ],
  [
    'entities and styles after an emoji, whose length they count differently',
    JSON.stringify(emojiFirst),
    '🎉 hi {mention: Ann}{BOLD: !}',
    '🎉 hi Ann Lee!',
  ],
  [
    'list numbers that continue after a paragraph and restart after another kind of list',
    sampleMessage(
      item('one'),
      item('two'),
      item('in', 1),
      item('in', 2),
      item('three'),
      'between',
      { ...item('four'), marks: [['four', ann]] },
      { text: 'dash', type: 'unordered-list-item' },
      item('anew'),
    ),
    'one\n\ntwo\n\nin\n\nin\n\nthree\n\nbetween\n\n{mention: four}\n\ndash\n\nanew',
    '1. one\n2. two\n1. in\n1. in\n3. three\nbetween\n4. Ann Lee\n- dash\n1. anew',
  ],
  [
    'an empty paragraph as the space between two others',
    sampleMessage('A', '', 'B', 'C'),
    'A\n\nB\n\nC',
    'A\n\nB\nC',
  ],
  [
    'a larger space for an empty paragraph after the first one',
    sampleMessage('A', 'B', '', 'C'),
    'A\n\nB\n\n\nC',
    'A\nB\n\nC',
  ],
  [
    'a heading without mentions',
    sampleMessage({ text: 'Thanks, A. Lee', type: 'header-two', marks: [['A. Lee', ann]] }, 'b'),
    'Thanks, {mention: A. Lee}\n\nb',
    'Thanks, A. Lee\nb',
  ],
  ['HTML as plain text', sampleMessage('<b onclick="x()">hi</b>'), '<b onclick="x()">hi</b>'],
  ['nothing for an empty message', sampleMessage('', ''), '\n\n', ''],
])('renders %s', (_, message, blocks, expectedText = blocks.replaceAll('\n\n', '\n')) => {
  expect(blocksOf(message)).toBe(blocks);
  expect(visibleText(message)).toBe(expectedText);
});

test.each([
  ['No rich text at all', 'No rich text at all'],
  ['"a text in quotes"', 'a text in quotes'],
  ['{"blocks":[{"text":"half a docu', ''],
  ['{"blocks":[{"text":"one","depth":{}},{"text":"two","type":7},{"text":8}]}', 'one\ntwo'],
  ['{"blocks":null,"entityMap":[]}', ''],
  ['', ''],
])('renders the readable text of a damaged message: %s', (message, text) => {
  expect(visibleText(message)).toBe(text);
});

const longUrl = `See https://fernhill.example/${','.repeat(9_900)}a`;
test.each([
  ['URL', []],
  ['list of styles', Array.from(longUrl, (_, offset) => ({ offset, length: 1, style: 'BOLD' }))],
])('quickly renders a very long %s', (_, inlineStyleRanges) => {
  const message = JSON.stringify({ blocks: [{ text: longUrl, inlineStyleRanges }], entityMap: {} });
  expect(visibleText(message)).toBe(longUrl);
});

test.each([
  ['See https://fernhill.example/a.b?c=1.', 'https://fernhill.example/a.b?c=1'],
  ['(https://fernhill.example/a_(b)).', 'https://fernhill.example/a_(b)'],
  ['https://fernhill.example/Büro/Menü。', 'https://fernhill.example/B%C3%BCro/Men%C3%BC'],
  ['Ask ann@fernhill.example, please', 'mailto:ann@fernhill.example'],
])('excludes punctuation from the URL in "%s"', (message, expectedUrl) => {
  expect(/href="([^"]+)"/.exec(markupOf(message))?.[1]).toBe(expectedUrl);
  expect(visibleText(message)).toBe(message);
});

test.each([
  ['https://fernhill.example/a', 'https://fernhill.example/a'],
  ['www.fernhill.example', 'https://www.fernhill.example/'],
  [{ link: 'mailto:ann@fernhill.example', title: 'Ann' }, 'mailto:ann@fernhill.example'],
  ['javascript:alert(1)', undefined],
  [{ link: 'intent://pay' }, undefined],
  [null as never, undefined],
])('a link to %j opens %s', (url, expectedUrl) => {
  const markup = markupOf(sampleMessage({ text: 'a link', marks: [['link', link(url)]] }));
  expect(/href="([^"]+)"/.exec(markup)?.[1]).toBe(expectedUrl);
  expect(markup).toContain('link');
});

test.each(['W', 'W\ufeff', 'W\u00a0', '漢\u2060'])(
  'wraps a very long word of "%s"',
  (character) => {
    const markup = markupOf(sampleMessage(character.repeat(20_000)));
    const ranges = markup.split(/<[^>]*>/).map(({ length }) => length);
    expect(Math.max(...ranges)).toBeLessThan(1_000);
  },
);

const manyLines = (lines: number) => Array.from({ length: lines }, (_, line) => `${line}`);

test.each([
  ['characters', 'W'.repeat(20_000), 'W'.repeat(10_000)],
  ['line breaks', manyLines(3_000).join('\n'), manyLines(60).join('\n')],
  ['empty lines', `Hello${'\n'.repeat(3_000)}you`, 'Hello'],
  ['paragraphs', sampleMessage(...manyLines(70)), manyLines(60).join('\n')],
  ['empty paragraphs', sampleMessage('Hello', ...Array(70).fill(''), 'you'), 'Hello'],
])('collapses a text with too many %s', (_, message, start) => {
  expect(visibleText(message)).toBe(`${start}…\n${text('show_more')}`);
});

test('each line has the direction of its language, or that of the line above if it has no letters', () => {
  const message = sampleMessage({
    text: 'Happy new year!\nشكراً Ann Lee!\n🎉\nBye',
    marks: [['Ann Lee', ann]],
  });
  const lines = markupOf(message).split(/<(?:p|span)[^>]* dir="auto">/);
  expect(lines.slice(1).map((line) => line.replace(/<[^>]+>/g, ''))).toEqual([
    'Happy new year!\n',
    'شكراً Ann Lee!\n🎉\n',
    'Bye',
  ]);
});

test('limits the total length of all mentioned names', () => {
  const text = 'ab '.repeat(400);
  const entityRanges = Array.from({ length: 400 }, (_, index) => ({
    key: 0,
    offset: 3 * index,
    length: 2,
  }));
  const entityMap = { 0: person('lorem ipsum '.repeat(4_000), '7') };
  const result = visibleText(JSON.stringify({ blocks: [{ text, entityRanges }], entityMap }));
  expect(result).toMatch(/^lorem ipsum/);
  expect(result.length).toBeLessThan(60_000);
});
