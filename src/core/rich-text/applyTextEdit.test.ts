import { expect, test } from 'vitest';
import { applyTextEdit } from './applyTextEdit';
import { foldedMessage } from './paragraphs';
import { link, person, sampleMessage } from './sampleMessage';
import { toEditableText } from './toEditableText';

const handbook = 'https://wiki.fernhill.example/handbook';

const fromWebsite = sampleMessage(
  { text: 'The new cantene', type: 'header-one' },
  { text: '' },
  { text: 'Soup 🍲 and bread', type: 'unordered-list-item', marks: [['bread', 'BOLD']] },
  {
    text: 'Cake by Ann Lee',
    type: 'unordered-list-item',
    marks: [['Ann Lee', person('Ann Lee', '7')]],
  },
  { text: 'See the handbook for more', marks: [['the handbook', link(handbook)]] },
  { text: '' },
  { text: 'One line\nand another', type: 'blockquote' },
);

/** Each paragraph as it is drawn: its kind, and in brackets what is more than plain text. */
const drawn = (body: object | undefined) =>
  foldedMessage(JSON.stringify(body)).paragraphs.map(({ blockType, children }) => {
    const words = children.map(({ segmentText, inlineStyles, entityTypes, data }) => {
      const marks = [
        ...inlineStyles,
        ...entityTypes,
        ...(data.url === handbook ? ['handbook'] : []),
      ];
      return marks.length > 0 ? `[${segmentText}: ${marks.join(' ')}]` : segmentText;
    });
    return `${blockType} ${words.join('')}`;
  });

const unchanged = [
  'header-one The new cantene',
  'unstyled ',
  'unordered-list-item Soup 🍲 and [bread: BOLD]',
  'unordered-list-item Cake by [Ann Lee: mention]',
  'unstyled See [the handbook: LINK handbook] for more',
  'unstyled ',
  'blockquote One line\nand another',
];

/** What stands at some places afterwards; all else is as before. */
const but = (changes: Readonly<Record<number, string>>) =>
  unchanged.map((paragraph, index) => changes[index] ?? paragraph);

test.each<[what: string, from: string, to: string, expected: readonly string[]]>([
  ['nothing', '', '', unchanged],
  ['a typo in a heading', 'cantene', 'canteen', but({ 0: 'header-one The new canteen' })],
  [
    'a word before a link, and one behind it',
    'See the handbook for',
    'Read the handbook if you want',
    but({ 4: 'unstyled Read [the handbook: LINK handbook] if you want more' }),
  ],
  [
    'the name of a link',
    'the handbook',
    'the hand-book',
    but({ 4: 'unstyled See [the hand-book: LINK handbook] for more' }),
  ],
  ['a line of a quote', 'One line', 'A line', but({ 6: 'blockquote A line\nand another' })],
  [
    'a paragraph that is new, above one with a typo',
    'The new cantene',
    'Good news!\nThe new canteen',
    ['unstyled Good news!', 'header-one The new canteen', ...unchanged.slice(1)],
  ],
  [
    'a list that gets another item',
    'Cake by',
    'Salad\nCake by',
    unchanged.toSpliced(3, 0, 'unordered-list-item Salad'),
  ],
  [
    'a paragraph that is gone',
    'Soup 🍲 and bread\n',
    '',
    unchanged.filter((_, index) => index !== 2),
  ],
  [
    'a name that is no mention any more',
    '@Ann Lee',
    'Ann',
    but({ 3: 'unordered-list-item Cake by Ann' }),
  ],
])('a post from the website keeps its form after a change of %s', (_, from, to, expected) => {
  const storedText = toEditableText(fromWebsite);
  const body = applyTextEdit(
    fromWebsite,
    storedText.withText(storedText.text.replace(from, to)),
    '77',
  );
  expect(drawn(body)).toEqual(expected);
  const isNamed = JSON.stringify(body).includes('"user_id":"7"');
  expect(isNamed).toBe(expected.some((paragraph) => paragraph.includes('mention')));
});

test('what was written in the app is written anew', () => {
  const message = sampleMessage({ text: 'Thank you Ann', marks: [['Ann', person('Ann', '7')]] });
  const storedText = toEditableText(message);
  expect(
    applyTextEdit(message, storedText.withText(`${storedText.text}!\nAnd all others.`), '77'),
  ).toBe(undefined);
});

test('what is too long for the field stays in the post', () => {
  const lines = Array.from({ length: 2_500 }, (_, line) => `${line}`);
  const message = sampleMessage(...lines);
  const storedText = toEditableText(message);
  for (const end of ['\n…', '']) {
    const after = storedText.withText(
      storedText.text.replace('\n3\n', '\nthree\n').replace('\n…', end),
    );
    const body = applyTextEdit(message, after, '77') as { blocks: { text: string }[] };
    expect(body.blocks.map(({ text }) => text)).toEqual(lines.with(3, 'three'));
  }
});
