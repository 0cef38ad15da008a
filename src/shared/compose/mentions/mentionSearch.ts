import { run } from '#/core/operations/run';
import { isGroupMention } from '#/core/rich-text/entityData';
import type { MentionQuery } from '#/core/rich-text/mentionQuery';
import { Mentionable, type MentionText } from '#/core/rich-text/mentionText';
import { fetchBadges } from '#/models/awards/operations';
import { searchEmployeesToMention } from '#/models/people/operations';

export async function searchMentionables(
  { trigger, term }: Pick<MentionQuery, 'trigger' | 'term'>,
  groupId: string,
): Promise<readonly Mentionable[]> {
  const searchTerm = term.toLowerCase();
  if (trigger === '#') {
    const badges = await run(fetchBadges, searchTerm);
    return badges.flatMap(({ badgeId, hashtag }) =>
      hashtag
        ? new Mentionable({
            trigger,
            id: String(badgeId),
            name: `#${hashtag.replace(/^#/, '').toLowerCase()}`,
          })
        : [],
    );
  }
  const colleagues = await run(searchEmployeesToMention, { groupId, searchTerm });
  return colleagues.flatMap(({ userId, name, email, avatar }) =>
    name.trim() ? new Mentionable({ trigger, id: userId, name, email, photo: avatar }) : [],
  );
}

/**
 * Filters the last search results by the current word. Adds people and core values that the user has
 * already mentioned.
 */
export function filterSuggestions(
  word: MentionQuery,
  mentionables: readonly Mentionable[],
  { picked, mentions }: MentionText,
): readonly Mentionable[] {
  const term = removeAccents(word.term);
  const isForAll = mentions.some(({ of }) => isGroupMention(of.name));
  return [
    ...mentionables,
    ...picked.filter((a) => !mentionables.some((b) => b.isSameAs(a))),
  ].filter(
    (a) =>
      a.trigger === word.trigger &&
      removeAccents(a.label).includes(term) &&
      !(isForAll && isGroupMention(a.name)),
  );
}

/** Letters that `normalize` doesn't split into a plain letter and an accent. */
const PLAIN_LETTERS: Readonly<Record<string, string>> = {
  ł: 'l',
  ø: 'o',
  đ: 'd',
  ð: 'd',
  þ: 'th',
  ß: 'ss',
  æ: 'ae',
  œ: 'oe',
  ı: 'i',
};

/** Lets users find names without typing the accents. */
const removeAccents = (name: string) =>
  name
    .normalize('NFD')
    .replace(/\p{M}/gu, '')
    .toLowerCase()
    .replace(/[^\0-\x7f]/g, (letter) => PLAIN_LETTERS[letter] ?? letter);
