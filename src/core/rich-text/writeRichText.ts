import { isGroupMention } from './entityData';
import type { Mentionable, MentionText } from './mentionText';

interface EntityRange {
  readonly offset: number;
  readonly length: number;
  readonly key: number;
}

interface OutputParagraph {
  readonly text: string;
  readonly type: string;
  readonly depth: number;
  readonly inlineStyleRanges: readonly object[];
  readonly entityRanges: readonly EntityRange[];
}

interface OutputDocument {
  readonly blocks: readonly [OutputParagraph];
  readonly entityMap: Readonly<Record<string, object>>;
}

/** Converts a text into the format in which posts and comments are stored. */
export function writeRichText({ text, mentions }: MentionText, groupId: string): OutputDocument {
  const entityRanges: EntityRange[] = [];
  const entityMap: Record<string, object> = {};
  let plainText = '';
  let end = 0;
  for (const [key, mention] of mentions.entries()) {
    const name = mention.of.name.trim();
    plainText += text.slice(end, mention.start);
    entityRanges.push({ offset: plainText.length, length: name.length, key });
    entityMap[key] = createEntity(mention.of, groupId);
    plainText += name;
    end = mention.end;
  }
  const block = {
    text: plainText + text.slice(end),
    type: 'unstyled',
    depth: 0,
    inlineStyleRanges: [],
    entityRanges,
  };
  return { blocks: [block], entityMap };
}

/** Whether a text mentions the whole group, even if the mention was typed by hand. */
export function mentionsGroup({ text, mentions }: MentionText): boolean {
  const typedMentions = [...text.matchAll(/(?<=^|\s)@group(?!_?[\p{L}\p{N}])/giu)];
  return (
    mentions.some(({ of }) => isGroupMention(of.name)) ||
    typedMentions.some(({ index }) => !mentions.some(({ start }) => start === index))
  );
}

function createEntity({ trigger, id, name, email, photo }: Mentionable, groupId: string): object {
  if (trigger === '#') return { type: '#mention', data: { mention: { name: name.trim(), id } } };
  const mention = {
    name: name.trim(),
    avatar: photo.trim(),
    user_id: id.trim(),
    group_id: groupId,
    email: email.trim(),
  };
  return { type: 'mention', data: { mention } };
}
