import { isWholeGroup } from './entityData';
import type { Mentionable, MentionText } from './mentionText';

interface EntityRange {
  readonly offset: number;
  readonly length: number;
  readonly key: number;
}

interface WrittenParagraph {
  readonly text: string;
  readonly type: string;
  readonly depth: number;
  readonly inlineStyleRanges: readonly object[];
  readonly entityRanges: readonly EntityRange[];
}

interface WrittenText {
  /** The document that is stored. */
  readonly body: {
    readonly blocks: readonly [WrittenParagraph];
    readonly entityMap: Readonly<Record<string, object>>;
  };
  /** Whom and what the text names, in its order; each as often as it does. */
  readonly mentioned: readonly Mentionable[];
  /** Whether it speaks to everybody in the group. */
  readonly namesGroup: boolean;
}

/** Gives a text the form in which posts and comments are stored. */
export function writeRichText({ text, mentions }: MentionText, groupId: string): WrittenText {
  const entityRanges: EntityRange[] = [];
  const entityMap: Record<string, object> = {};
  let written = '';
  let between = '';
  let end = 0;
  for (const [key, mention] of mentions.entries()) {
    const before = text.slice(end, mention.start);
    const name = mention.of.name.trim();
    written += before;
    between += before;
    entityRanges.push({ offset: written.length, length: name.length, key });
    entityMap[key] = entityOf(mention.of, groupId);
    written += name;
    end = mention.end;
  }
  const block = {
    text: written + text.slice(end),
    type: 'unstyled',
    depth: 0,
    inlineStyleRanges: [],
    entityRanges,
  };
  const mentioned = mentions.map(({ of }) => of);
  return {
    body: { blocks: [block], entityMap },
    mentioned,
    namesGroup:
      /(^|\s)@group(?!_?[\p{L}\p{N}])/iu.test(between + text.slice(end)) ||
      mentioned.some(({ name }) => isWholeGroup(name)),
  };
}

function entityOf({ trigger, id, name, email, photo }: Mentionable, groupId: string): object {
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
