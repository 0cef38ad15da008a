import { isMention } from './baseBlock';
import { mentionIn, textIn } from './entityData';
import { entityStretches } from './entityStretches';
import { Mention, Mentionable, MentionText } from './mentionText';
import type { RawDraftEntityKeyStringAny } from './rawContent';
import { readContent } from './readContent';

/** Brings a stored message back into the field in which it was written, with all whom it names. */
export function editableText(message: string): MentionText {
  const content = readContent(message);
  const mentions: Mention[] = [];
  let text = '';
  for (const [index, paragraph] of content.blocks.entries()) {
    if (index > 0) text += '\n';
    let end = 0;
    for (const { start, ...stretch } of entityStretches(paragraph, content)) {
      const of = stretch.entity && mentionable(stretch.entity);
      if (!of || start < end) continue;
      text += paragraph.text.slice(end, start);
      mentions.push(new Mention({ start: text.length, of }));
      text += of.label;
      end = stretch.end;
    }
    text += paragraph.text.slice(end);
  }
  return new MentionText({ text, mentions, picked: mentions.map(({ of }) => of) });
}

function mentionable({ type, data }: RawDraftEntityKeyStringAny): Mentionable | undefined {
  const mention = isMention(type) ? mentionIn(data) : undefined;
  const name = mention && textIn(mention, 'name')?.trim();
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
