import { expect, test } from 'vitest';
import { equals } from '#/core/records/equality';
import { type Mention, Mentionable, MentionText } from './mentionText';
import { coreValue, person, sampleMessage } from './sampleMessage';
import { toEditableText } from './toEditableText';
import { mentionsGroup, writeRichText } from './writeRichText';

const ann = new Mentionable({ trigger: '@', id: '1', name: 'Ann' });
const anna = new Mentionable({ trigger: '@', id: '2', name: 'Anna' });
const otherAnn = new Mentionable({ trigger: '@', id: '3', name: 'Ann' });
const value = new Mentionable({ trigger: '#', id: '9', name: '#ownit' });
const group = new Mentionable({ trigger: '@', id: '0', name: '@group' });

/** Picks a colleague or core value for the word that ends the text. */
function pick(text: MentionText, mentionable: Mentionable): MentionText {
  return text.insertMention(
    mentionable,
    text.text.lastIndexOf(mentionable.trigger),
    text.text.length,
  );
}
const said = (text: MentionText, more: string) => text.withText(text.text + more);
const named = ({ text, mentions }: MentionText) =>
  mentions.map(({ start, end, of }: Mention) => `${text.slice(start, end)}=${of.id}`).join(' ');

const thanks = pick(said(new MentionText(), '👏 hi @a'), ann);

test.each<[what: string, text: MentionText, named: string]>([
  ['a pick replaces what was typed for it', thanks, '@Ann=1'],
  ['it moves with the text before it', thanks.withText(`So, ${thanks.text}`), '@Ann=1'],
  ['a longer name is not swallowed', pick(said(thanks, 'and @ann'), anna), '@Ann=1 @Anna=2'],
  ['a longer name typed by hand is no mention', said(thanks, 'and @Anna'), '@Ann=1'],
  ['two of the same name stay two', pick(said(thanks, '@a'), otherAnn), '@Ann=1 @Ann=3'],
  ['a changed name is plain text', thanks.withText('👏 hi @An '), ''],
  ['undoing that brings it back', thanks.withText('👏 hi @An ').withText(thanks.text), '@Ann=1'],
  ['another pick for the same word wins', thanks.insertMention(anna, 6, 10), '@Anna=2'],
])('%s', (_, text, expected) => expect(named(text)).toBe(expected));

test('once it is deleted, a pick has changed nothing', () => {
  expect(equals(thanks.withText(''), new MentionText())).toBe(true);
});

test('a text is stored with the place of everything it names', () => {
  const text = said(pick(said(pick(said(thanks, 'for #o'), value), '\nand @'), otherAnn), 'x@y.zz');
  const body = writeRichText(text, '77');
  const mention = { name: 'Ann', avatar: '', group_id: '77', email: '' };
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
  expect(toEditableText(JSON.stringify(body)).text).toBe(text.text);
});

test.each([
  [said(new MentionText(), 'Hello @Group, and all'), true],
  [pick(said(new MentionText(), '@gr'), group), true],
  [said(new MentionText(), 'Hello @group_ and all'), true],
  [said(new MentionText(), 'Hello @groupe'), false],
  [said(new MentionText(), 'The keys are with @group2 and @group_leads'), false],
  [
    pick(said(new MentionText(), '@g'), new Mentionable({ trigger: '@', name: 'Group Hall' })),
    false,
  ],
])('%s speaks to everybody: %s', (text, expected) => {
  expect(mentionsGroup(text)).toBe(expected);
});

test('a message of several paragraphs comes back with all its mentions', () => {
  const message = sampleMessage(
    { text: 'Anna and Ann', marks: [['Ann', person('Ann', '1')]] },
    { text: 'live #ownit', marks: [['#ownit', coreValue('#ownit', '9')]] },
  );
  const text = toEditableText(message.replace('"offset":0', '"offset":9'));
  expect(text.text).toBe('Anna and @Ann\nlive #ownit');
  expect(named(text)).toBe('@Ann=1 #ownit=9');
});
