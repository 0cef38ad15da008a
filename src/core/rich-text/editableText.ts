/*
 * Rebuilds each paragraph of a stored message with the label of a person or value in place of the
 * stored words, then joins the paragraphs into one text. Links, styles and other entities leave
 * only their words.
 */
import { isMention } from './baseBlock';
import { mentionIn, textIn } from './entityData';
import { entityStretches } from './entityStretches';
import { joined } from './lines';
import { Mention, Mentionable, MentionText } from './mentionText';
import type { RawDraftBlock, RawDraftContent, RawDraftEntityKeyStringAny } from './rawContent';
import { readContent } from './readContent';

/** Brings a stored message back into the field in which it was written, with all whom it names. */
export function editableText(message: string): MentionText {
  const content = readContent(message);
  const { text, mentions } = joined(content.blocks.map((each) => editableParagraph(each, content)));
  return new MentionText({ text, mentions, picked: mentions.map(({ of }) => of) });
}

export function editableParagraph(paragraph: RawDraftBlock, content: RawDraftContent): MentionText {
  const mentions: Mention[] = [];
  let text = '';
  let end = 0;
  for (const { start, ...stretch } of entityStretches(paragraph, content)) {
    const of = stretch.entity && mentionable(stretch.entity);
    // A stretch that starts inside the previous mention is skipped, or the same words would get
    // two labels. `end` counts in the stored text, but a mention's start counts in the new one,
    // which labels can lengthen.
    if (!of || start < end) continue;
    text += paragraph.text.slice(end, start);
    mentions.push(new Mention({ start: text.length, of }));
    text += of.label;
    end = stretch.end;
  }
  return new MentionText({ text: text + paragraph.text.slice(end), mentions });
}

function mentionable({ type, data }: RawDraftEntityKeyStringAny): Mentionable | undefined {
  const mention = isMention(type) ? mentionIn(data) : undefined;
  const name = mention && textIn(mention, 'name')?.trim();
  // Without a usable name there is no mention, and the stored words stay as plain text.
  if (!name || name === 'null') return undefined;
  const read = (key: string) => textIn(mention, key);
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
