/*
 * Checks that editing a post as plain text preserves formatting that the text field can't show.
 * Each case replaces a piece of the editable text, applies the edit to the stored message, and
 * compares a short description of the resulting paragraphs with the expected one. Two further
 * tests cover messages without such formatting and messages too long to be shown in full.
 */
import { expect, test } from 'vitest';
import { applyTextEdit } from './applyTextEdit';
import { foldedMessage } from './paragraphs';
import { link, person, sampleMessage } from './sampleMessage';
import { toEditableText } from './toEditableText';

const handbook = 'https://wiki.fernhill.example/handbook';

/**
 * The position of each paragraph matters, because the expected results refer to it by index. The
 * quote is a single paragraph with two lines, so its line break must not split it.
 */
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

/**
 * Describes how each paragraph is rendered: its type and text, with formatted parts in brackets.
 */
const describeParagraphs = (body: object | undefined) =>
  foldedMessage(JSON.stringify(body)).paragraphs.map(({ blockType, children }) => {
    const words = children.map(({ segmentText, inlineStyles, entityTypes, data }) => {
      // The address is checked as well as the entity type, so a link that ends up with the data of
      // another entity is noticed.
      const marks = [
        ...inlineStyles,
        ...entityTypes,
        ...(data.url === handbook ? ['handbook'] : []),
      ];
      return marks.length > 0 ? `[${segmentText}: ${marks.join(' ')}]` : segmentText;
    });
    return `${blockType} ${words.join('')}`;
  });

const unchangedCases = [
  'header-one The new cantene',
  'unstyled ',
  'unordered-list-item Soup 🍲 and [bread: BOLD]',
  'unordered-list-item Cake by [Ann Lee: mention]',
  'unstyled See [the handbook: LINK handbook] for more',
  'unstyled ',
  'blockquote One line\nand another',
];

/** Returns the original paragraphs, with the given ones replaced by index. */
const unchangedExcept = (changes: Readonly<Record<number, string>>) =>
  unchangedCases.map((paragraph, index) => changes[index] ?? paragraph);

// `from` is text as the field shows it, so the mention starts with "@" here but not in the
// descriptions. Only its first occurrence is replaced. "Salad" becomes a list item because it
// lands between two of them, while "Good news!" has no list around it and stays unstyled.
test.each<[what: string, from: string, to: string, expected: readonly string[]]>([
  ['nothing', '', '', unchangedCases],
  [
    'a typo in a heading',
    'cantene',
    'canteen',
    unchangedExcept({ 0: 'header-one The new canteen' }),
  ],
  [
    'the words before and after a link',
    'See the handbook for',
    'Read the handbook if you want',
    unchangedExcept({ 4: 'unstyled Read [the handbook: LINK handbook] if you want more' }),
  ],
  [
    'the text of a link',
    'the handbook',
    'the hand-book',
    unchangedExcept({ 4: 'unstyled See [the hand-book: LINK handbook] for more' }),
  ],
  [
    'a line of a quote',
    'One line',
    'A line',
    unchangedExcept({ 6: 'blockquote A line\nand another' }),
  ],
  [
    'a heading and adding a paragraph above it',
    'The new cantene',
    'Good news!\nThe new canteen',
    ['unstyled Good news!', 'header-one The new canteen', ...unchangedCases.slice(1)],
  ],
  [
    'a list by adding an item',
    'Cake by',
    'Salad\nCake by',
    unchangedCases.toSpliced(3, 0, 'unordered-list-item Salad'),
  ],
  [
    'a list by removing an item',
    'Soup 🍲 and bread\n',
    '',
    unchangedCases.filter((_, index) => index !== 2),
  ],
  [
    'a mention, which becomes plain text',
    '@Ann Lee',
    'Ann',
    unchangedExcept({ 3: 'unordered-list-item Cake by Ann' }),
  ],
])('keeps the formatting of a post from the website after editing %s', (_, from, to, expected) => {
  const storedText = toEditableText(fromWebsite);
  const body = applyTextEdit(
    fromWebsite,
    storedText.withText(storedText.text.replace(from, to)),
    '77',
  );
  expect(describeParagraphs(body)).toEqual(expected);
  // Searches the whole document, including the entity map. A deleted mention that stayed there
  // wouldn't appear in any paragraph, but the person could still be notified.
  const isMentioned = JSON.stringify(body).includes('"user_id":"7"');
  expect(isMentioned).toBe(expected.some((paragraph) => paragraph.includes('mention')));
});

test('returns no document for a message from the app', () => {
  const message = sampleMessage({ text: 'Thank you Ann', marks: [['Ann', person('Ann', '7')]] });
  const storedText = toEditableText(message);
  // The stored message decides, not the edit: it has one plain paragraph with a mention, so the
  // result is `undefined` even though the new text has two lines.
  expect(
    applyTextEdit(message, storedText.withText(`${storedText.text}!\nAnd all others.`), '77'),
  ).toBe(undefined);
});

test('keeps paragraphs that the text field does not show', () => {
  // Each paragraph contains its own index, so one that is lost, repeated or moved shows up in the
  // comparison.
  const lines = Array.from({ length: 2_500 }, (_, line) => `${line}`);
  const message = sampleMessage(...lines);
  const storedText = toEditableText(message);
  // The ellipsis stands for the hidden paragraphs. They must survive whether the user leaves it in
  // place or deletes it.
  for (const end of ['\n…', '']) {
    // The line breaks around 3 make sure that only the paragraph "3" matches, not a digit within
    // "13" or "30".
    const after = storedText.withText(
      storedText.text.replace('\n3\n', '\nthree\n').replace('\n…', end),
    );
    const body = applyTextEdit(message, after, '77') as { blocks: { text: string }[] };
    // `with` returns a changed copy, so `lines` is still intact for the second pass.
    expect(body.blocks.map(({ text }) => text)).toEqual(lines.with(3, 'three'));
  }
});
