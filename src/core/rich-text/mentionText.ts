import { integer, list, nested, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { findReplacement } from './findReplacement';

export class Mentionable extends record('Mentionable', {
  /** "@" for colleagues, "#" for core values. */
  trigger: string(),
  id: string(),
  /** The name as stored in messages. Names of core values begin with "#". */
  name: string(),
  email: string(),
  photo: string(),
}) {
  /** The text of the mention in the text field. */
  get label(): string {
    return this.trigger + this.name.trim().replace(/^[@#]+/, '');
  }

  isSameAs(other: Mentionable): boolean {
    return this.trigger === other.trigger && this.id === other.id;
  }
}

export class Mention extends record('Mention', {
  start: integer(),
  of: nested(Mentionable),
}) {
  get end(): number {
    return this.start + this.of.label.length;
  }
}

/**
 * The text of a text field, and its mentions. Mentions move when the text around them changes. If a
 * mention itself is edited, it becomes plain text.
 */
export class MentionText extends record('MentionText', {
  text: string(),
  mentions: list(Mention),
  /** All colleagues and core values that were selected for this text, newest first. */
  picked: list(Mentionable).notCompared(),
}) {
  /** Returns the text after the user has typed, deleted, pasted or undone something. */
  withText(newText: string): MentionText {
    return this.copyWith({
      text: newText,
      mentions: this.#findMentions(newText, this.#unchangedMentions(newText)),
    });
  }

  /** Replaces a search term with a mention and a space. */
  insertMention(selectedMentionable: Mentionable, start: number, end: number): MentionText {
    const textAfter = this.text.slice(end).replace(/^ /, '');
    const newText = `${this.text.slice(0, start)}${selectedMentionable.label} ${textAfter}`;
    const otherMentions = this.#unchangedMentions(newText).filter(
      (mention) => mention.end <= start || mention.start > start,
    );
    const mentions = this.#findMentions(newText, [
      new Mention({ start, of: selectedMentionable }),
      ...otherMentions,
    ]);
    const picked = [
      selectedMentionable,
      ...this.picked.filter((mentionable) => !mentionable.isSameAs(selectedMentionable)),
    ];
    return this.copyWith({ text: newText, mentions, picked });
  }

  #unchangedMentions(newText: string): readonly Mention[] {
    const { start, end, growth } = findReplacement(this.text, newText);
    return this.mentions.flatMap((mention) => {
      if (mention.end <= start) return mention;
      return mention.start >= end ? mention.copyWith({ start: mention.start + growth }) : [];
    });
  }

  /**
   * Returns the unchanged mentions, and those that an undo or paste has restored. Only whole names
   * are restored, because "@Anna" doesn't mention Ann.
   */
  #findMentions(newText: string, keptMentions: readonly Mention[]): readonly Mention[] {
    const longestFirst = this.picked.toSorted((a, b) => b.label.length - a.label.length);
    const mentions: Mention[] = [];
    for (const { index: start } of newText.matchAll(/[@#]/g)) {
      if (start < (mentions.at(-1)?.end ?? 0)) continue;
      const mention = keptMentions.find((mention) => mention.start === start);
      const selectedMentionable =
        mention?.of ?? longestFirst.find(({ label }) => hasWordAt(newText, start, label));
      if (selectedMentionable)
        mentions.push(mention ?? new Mention({ start, of: selectedMentionable }));
    }
    return mentions;
  }
}

function hasWordAt(text: string, start: number, word: string): boolean {
  if (!text.startsWith(word, start)) return false;
  return !/^[\p{L}\p{M}\p{N}]/u.test(text.slice(start + word.length));
}
