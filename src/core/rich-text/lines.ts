import { MentionText } from './mentionText';

/** The lines of a text, each with those whom it names. */
export function linesOf({ text, mentions }: MentionText): readonly MentionText[] {
  let start = 0;
  let next = 0;
  return text.split('\n').map((line) => {
    const first = next;
    const end = start + line.length;
    while ((mentions[next]?.start ?? end) < end) next++;
    const own = mentions.slice(first, next).map((each) => moved(each, -start));
    start = end + 1;
    return new MentionText({ text: line, mentions: own });
  });
}

export function joined(lines: readonly MentionText[]): MentionText {
  let start = 0;
  const mentions = lines.flatMap((line) => {
    const own = line.mentions.map((each) => moved(each, start));
    start += line.text.length + 1;
    return own;
  });
  return new MentionText({ text: lines.map(({ text }) => text).join('\n'), mentions });
}

const moved = (mention: MentionText['mentions'][number], by: number) =>
  mention.copyWith({ start: mention.start + by });
