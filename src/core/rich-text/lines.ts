/*
 * Cuts a text at its line breaks and joins it again, counting each mention's start from its line
 * or from the whole text.
 */
import { MentionText } from './mentionText';

export function splitLines({ text, mentions }: MentionText): readonly MentionText[] {
  let start = 0;
  let nextIndex = 0;
  return text.split('\n').map((line) => {
    const firstIndex = nextIndex;
    const end = start + line.length;
    // Mentions must be sorted by start, since the index never goes back.
    while ((mentions[nextIndex]?.start ?? end) < end) nextIndex++;
    const lineMentions = mentions
      .slice(firstIndex, nextIndex)
      .map((mention) => moveMention(mention, -start));
    start = end + 1;
    return new MentionText({ text: line, mentions: lineMentions });
  });
}

export function joinLines(lines: readonly MentionText[]): MentionText {
  let start = 0;
  const mentions = lines.flatMap((line) => {
    const lineMentions = line.mentions.map((mention) => moveMention(mention, start));
    start += line.text.length + 1;
    return lineMentions;
  });
  return new MentionText({ text: lines.map(({ text }) => text).join('\n'), mentions });
}

const moveMention = (mention: MentionText['mentions'][number], offset: number) =>
  mention.copyWith({ start: mention.start + offset });
