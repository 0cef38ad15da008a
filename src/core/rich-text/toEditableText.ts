import { isMention } from './baseBlock';
import { getMention, getString } from './entityData';
import { findEntityRanges } from './findEntityRanges';
import { joinLines } from './lines';
import { Mention, Mentionable, MentionText } from './mentionText';
import { parseRawContent } from './parseRawContent';
import type { RawDraftBlock, RawDraftContent, RawDraftEntityKeyStringAny } from './rawContent';

/** Converts a stored message into text for the text field, with its mentions. */
export function toEditableText(message: string): MentionText {
  const content = parseRawContent(message);
  const { text, mentions } = joinLines(
    content.blocks.map((block) => toEditableParagraph(block, content)),
  );
  return new MentionText({ text, mentions, picked: mentions.map(({ of }) => of) });
}

export function toEditableParagraph(
  paragraph: RawDraftBlock,
  content: RawDraftContent,
): MentionText {
  const mentions: Mention[] = [];
  let text = '';
  let end = 0;
  for (const { start, ...range } of findEntityRanges(paragraph, content)) {
    const mentionable = range.entity && toMentionable(range.entity);
    if (!mentionable || start < end) continue;
    text += paragraph.text.slice(end, start);
    mentions.push(new Mention({ start: text.length, of: mentionable }));
    text += mentionable.label;
    end = range.end;
  }
  return new MentionText({ text: text + paragraph.text.slice(end), mentions });
}

function toMentionable({ type, data }: RawDraftEntityKeyStringAny): Mentionable | undefined {
  const mention = isMention(type) ? getMention(data) : undefined;
  const name = mention && getString(mention, 'name')?.trim();
  if (!name || name === 'null') return undefined;
  const read = (key: string) => getString(mention, key);
  return type === '#mention'
    ? new Mentionable({ trigger: '#', id: read('id'), name })
    : new Mentionable({
        trigger: '@',
        id: read('user_id'),
        name,
        email: read('email'),
        photo: read('avatar'),
      });
}
