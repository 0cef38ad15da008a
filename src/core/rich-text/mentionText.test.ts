import { expect, test } from 'vitest';
import { equals } from '#/core/records/equality';
import { type Mention, Mentionable, MentionText } from './mentionText';
import { coreValue, person, sampleMessage } from './sampleMessage';
import { toEditableText } from './toEditableText';
import { mentionsGroup, writeRichText } from './writeRichText';

const ann = new Mentionable({ trigger: '@', id: '1', name: 'Ann' });
const anna = new Mentionable({ trigger: '@', id: '2', name: 'Anna' });
const otherAnn = new Mentionable({ trigger: '@', id: '3', name: 'Ann' });
/**
 * The name brings its own "#", which isn't doubled: the stored mention below has a length of 6.
 */
const value = new Mentionable({ trigger: '#', id: '9', name: '#ownit' });
const group = new Mentionable({ trigger: '@', id: '0', name: '@group' });

/** Inserts a mention in place of the search term at the end of the text. */
function pick(text: MentionText, mentionable: Mentionable): MentionText {
  return text.insertMention(
    mentionable,
    text.text.lastIndexOf(mentionable.trigger),
    text.text.length,
  );
}
const appendText = (text: MentionText, addedText: string) => text.withText(text.text + addedText);
/**
 * Cuts each name out of the text by the mention's own positions, so a wrong offset shows up as a
 * wrong name.
 */
const describeMentions = ({ text, mentions }: MentionText) =>
  mentions.map(({ start, end, of }: Mention) => `${text.slice(start, end)}=${of.id}`).join(' ');

/**
 * The emoji takes two UTF-16 code units, so the "@" is at 6. The picked mention ends at 10 and a
 * space follows it, which is why text can be appended directly.
 */
const thanks = pick(appendText(new MentionText(), '👏 hi @a'), ann);

test.each<[what: string, text: MentionText, mentions: string]>([
  ['replaces the search term with the mention', thanks, '@Ann=1'],
  ['moves the mention with the text before it', thanks.withText(`So, ${thanks.text}`), '@Ann=1'],
  [
    'distinguishes two names that begin alike',
    pick(appendText(thanks, 'and @ann'), anna),
    '@Ann=1 @Anna=2',
  ],
  ['ignores a longer name that was typed by hand', appendText(thanks, 'and @Anna'), '@Ann=1'],
  [
    'distinguishes two people with the same name',
    pick(appendText(thanks, '@a'), otherAnn),
    '@Ann=1 @Ann=3',
  ],
  ['turns a mention into plain text if its name is edited', thanks.withText('👏 hi @An '), ''],
  [
    'restores the mention if the edit is undone',
    thanks.withText('👏 hi @An ').withText(thanks.text),
    '@Ann=1',
  ],
  ['replaces a mention with another one', thanks.insertMention(anna, 6, 10), '@Anna=2'],
])('%s', (_, text, expected) => expect(describeMentions(text)).toBe(expected));

test('a text with a deleted mention equals an empty text', () => {
  expect(equals(thanks.withText(''), new MentionText())).toBe(true);
});

test('stores a text with the positions of its mentions', () => {
  const text = appendText(
    pick(appendText(pick(appendText(thanks, 'for #o'), value), '\nand @'), otherAnn),
    'x@y.zz',
  );
  const body = writeRichText(text, '77');
  const mention = { name: 'Ann', avatar: '', group_id: '77', email: '' };
  // The stored text drops the "@" of a person but keeps the "#" of a value. "#ownit" starts at 15
  // in the field and at 14 here, because one "@" before it is gone.
  expect(body).toEqual({
    blocks: [
      {
        text: '👏 hi Ann for #ownit \nand Ann x@y.zz',
        type: 'unstyled',
        depth: 0,
        inlineStyleRanges: [],
        entityRanges: [
          { offset: 6, length: 3, key: 0 },
          { offset: 14, length: 6, key: 1 },
          { offset: 26, length: 3, key: 2 },
        ],
      },
    ],
    entityMap: {
      0: { type: 'mention', data: { mention: { ...mention, user_id: '1' } } },
      1: { type: '#mention', data: { mention: { name: '#ownit', id: '9' } } },
      2: { type: 'mention', data: { mention: { ...mention, user_id: '3' } } },
    },
  });
  expect(text.mentions.map(({ of }) => of.id)).toEqual(['1', '9', '3']);
  expect(mentionsGroup(text)).toBe(false);
  // Reading the body back must restore each "@" that was dropped, and leave the email address as
  // it is.
  expect(toEditableText(JSON.stringify(body)).text).toBe(text.text);
});

test.each([
  [appendText(new MentionText(), 'Hello @Group, and all'), true],
  [pick(appendText(new MentionText(), '@gr'), group), true],
  [appendText(new MentionText(), 'Hello @group_ and all'), true],
  [appendText(new MentionText(), 'Hello @groupe'), false],
  [appendText(new MentionText(), 'The keys are with @group2 and @group_leads'), false],
  [
    pick(
      appendText(new MentionText(), '@g'),
      new Mentionable({ trigger: '@', name: 'Group Hall' }),
    ),
    false,
  ],
])('%s mentions the whole group: %s', (text, expected) => {
  expect(mentionsGroup(text)).toBe(expected);
});

test('restores the mentions of a message with several paragraphs', () => {
  const message = sampleMessage(
    { text: 'Anna and Ann', marks: [['Ann', person('Ann', '1')]] },
    { text: 'live #ownit', marks: [['#ownit', coreValue('#ownit', '9')]] },
  );
  // Moves the first mark from the start of "Anna" to the separate word "Ann" at 9. With a string
  // as its pattern, `replace` changes only the first occurrence.
  const text = toEditableText(message.replace('"offset":0', '"offset":9'));
  expect(text.text).toBe('Anna and @Ann\nlive #ownit');
  expect(describeMentions(text)).toBe('@Ann=1 #ownit=9');
});
