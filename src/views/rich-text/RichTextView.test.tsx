import { renderToStaticMarkup } from 'react-dom/server';
import { afterEach, expect, test, vi } from 'vitest';
import type { BaseBlock } from '#/core/rich-text/baseBlock';
import { foldedMessage } from '#/core/rich-text/paragraphs';
import { coreValue, link, person, sampleMessage } from '#/core/rich-text/sampleMessage';
import { text } from '#/messages/text';
import { RichTextView } from './RichTextView';

afterEach(() => vi.restoreAllMocks());

/** Formats a part of a text with its entities and styles, such as "{LINK BOLD: world}". */
const piece = ({ segmentText, inlineStyles, entityTypes }: BaseBlock) => {
  const marks = [...entityTypes, ...inlineStyles].join(' ');
  return marks ? `{${marks}: ${segmentText}}` : segmentText;
};

/**
 * Returns one line for each paragraph, with an empty line before those that have a larger margin.
 */
const blocksOf = (message: string) =>
  foldedMessage(message)
    .paragraphs.map(({ isApart, children }) => (isApart ? '\n' : '') + children.map(piece).join(''))
    .join('\n');

const markupOf = (message: string) => renderToStaticMarkup(<RichTextView message={message} />);
const drawnText = (message: string) =>
  markupOf(message)
    .replace(/<\/(p|h\d|blockquote)>(?=<)(?!<\/div>)/g, '\n')
    .replace(/<[^>]+>/g, '')
    .replace(/&(lt|gt|quot);/g, (_, name: 'lt' | 'gt' | 'quot') => signs[name]);
const signs = { lt: '<', gt: '>', quot: '"' };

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

test.each<[what: string, message: string, blocks: string, drawn?: string]>([
  [
    'a style in the middle of a text',
    sampleMessage({ text: 'Hello new world', marks: [['new', 'BOLD']] }),
    'Hello {BOLD: new} world',
    'Hello new world',
  ],
  [
    'a mention shows its name, once, though a style covers only half of it',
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
    'core values, and a person whom the backend has lost',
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
    'the second mention of a person, which older versions stored without its place',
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
    'an emoji counts as one place for entities, not for styles; an entity without data marks nothing',
    JSON.stringify(emojiFirst),
    '🎉 hi {mention: Ann}{BOLD: !}',
    '🎉 hi Ann Lee!',
  ],
  [
    'numbers go on after a paragraph and start anew after another kind of item',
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
    'an empty paragraph is the space between two others',
    sampleMessage('A', '', 'B', 'C'),
    'A\n\nB\n\nC',
    'A\n\nB\nC',
  ],
  [
    'below the first paragraph, an empty one widens the space',
    sampleMessage('A', 'B', '', 'C'),
    'A\n\nB\n\n\nC',
    'A\nB\n\nC',
  ],
  [
    'a heading is all text',
    sampleMessage({ text: 'Thanks, A. Lee', type: 'header-two', marks: [['A. Lee', ann]] }, 'b'),
    'Thanks, {mention: A. Lee}\n\nb',
    'Thanks, A. Lee\nb',
  ],
  ['markup is text', sampleMessage('<b onclick="x()">hi</b>'), '<b onclick="x()">hi</b>'],
  ['nothing to read', sampleMessage('', ''), '\n\n', ''],
])('%s', (_, message, blocks, drawn = blocks.replaceAll('\n\n', '\n')) => {
  expect(blocksOf(message)).toBe(blocks);
  expect(drawnText(message)).toBe(drawn);
});

test.each([
  ['No rich text at all', 'No rich text at all'],
  ['"a text in quotes"', 'a text in quotes'],
  ['{"blocks":[{"text":"half a docu', ''],
  ['{"blocks":[{"text":"one","depth":{}},{"text":"two","type":7},{"text":8}]}', 'one\ntwo'],
  ['{"blocks":null,"entityMap":[]}', ''],
  ['', ''],
])('%s is damaged and still gives what it has', (message, text) => {
  expect(drawnText(message)).toBe(text);
});

const endless = `See https://fernhill.example/${','.repeat(9_900)}a`;
test.each([
  ['address', []],
  ['row of styles', Array.from(endless, (_, offset) => ({ offset, length: 1, style: 'BOLD' }))],
])('an endless %s is drawn without a pause', (_, inlineStyleRanges) => {
  const message = JSON.stringify({ blocks: [{ text: endless, inlineStyleRanges }], entityMap: {} });
  expect(drawnText(message)).toBe(endless);
});

test.each([
  ['See https://fernhill.example/a.b?c=1.', 'https://fernhill.example/a.b?c=1'],
  ['(https://fernhill.example/a_(b)).', 'https://fernhill.example/a_(b)'],
  ['Ask ann@fernhill.example, please', 'mailto:ann@fernhill.example'],
])('the address in "%s" ends before the sentence does', (message, address) => {
  expect(/href="([^"]+)"/.exec(markupOf(message))?.[1]).toBe(address);
  expect(drawnText(message)).toBe(message);
});

test.each([
  ['https://fernhill.example/a', 'https://fernhill.example/a'],
  ['www.fernhill.example', 'https://www.fernhill.example/'],
  [{ link: 'mailto:ann@fernhill.example', title: 'Ann' }, 'mailto:ann@fernhill.example'],
  ['javascript:alert(1)', undefined],
  [{ link: 'intent://pay' }, undefined],
  [null as never, undefined],
])('a link to %j leads to %s', (url, address) => {
  const markup = markupOf(sampleMessage({ text: 'a link', marks: [['link', link(url)]] }));
  expect(/href="([^"]+)"/.exec(markup)?.[1]).toBe(address);
  expect(markup).toContain('link');
});

test.each(['W', 'W\ufeff', 'W\u00a0', '漢\u2060'])('an endless word of "%s" may break', (sign) => {
  const markup = markupOf(sampleMessage(sign.repeat(20_000)));
  const ranges = markup.split(/<[^>]*>/).map(({ length }) => length);
  expect(Math.max(...ranges)).toBeLessThan(1_000);
});

const manyLines = (lines: number) => Array.from({ length: lines }, (_, line) => `${line}`);

test.each([
  ['characters', 'W'.repeat(20_000), 'W'.repeat(10_000)],
  ['line breaks', manyLines(3_000).join('\n'), manyLines(60).join('\n')],
  ['empty lines', `Hello${'\n'.repeat(3_000)}you`, 'Hello'],
  ['paragraphs', sampleMessage(...manyLines(70)), [...manyLines(60), ''].join('\n')],
])('a text with too many %s is folded', (_, message, start) => {
  expect(drawnText(message)).toBe(`${start}…\n${text('show_more')}`);
});

test('each line runs as its language does, one without letters as the line above', () => {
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

test('the names of mentions take their room from the whole post', () => {
  const text = 'ab '.repeat(400);
  const entityRanges = Array.from({ length: 400 }, (_, index) => ({
    key: 0,
    offset: 3 * index,
    length: 2,
  }));
  const entityMap = { 0: person('lorem ipsum '.repeat(4_000), '7') };
  const drawn = drawnText(JSON.stringify({ blocks: [{ text, entityRanges }], entityMap }));
  expect(drawn).toMatch(/^lorem ipsum/);
  expect(drawn.length).toBeLessThan(60_000);
});
