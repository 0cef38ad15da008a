import { run } from '#/core/operations/run';
import { isWholeGroup } from '#/core/rich-text/entityData';
import { Mentionable, type MentionText } from '#/core/rich-text/mentionText';
import type { TypedWord } from '#/core/rich-text/typedWord';
import { fetchBadges } from '#/models/awards/operations';
import { searchEmployeesToMention } from '#/models/people/operations';

/** Finds the members of a group, or core values, of which the user may have typed the beginning. */
export async function findMentionable(
  { trigger, term }: Pick<TypedWord, 'trigger' | 'term'>,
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

/** Of what was found, what fits the word by now. Whom the text names already is known as well. */
export function suggestionsFor(
  word: TypedWord,
  found: readonly Mentionable[],
  { picked, mentions }: MentionText,
): readonly Mentionable[] {
  const term = folded(word.term);
  const isForAll = mentions.some(({ of }) => isWholeGroup(of.name));
  return [...found, ...picked.filter((one) => !found.some((other) => other.is(one)))].filter(
    (one) =>
      one.trigger === word.trigger &&
      folded(one.label).includes(term) &&
      !(isForAll && isWholeGroup(one.name)),
  );
}

/** Names are found without their accents. */
const folded = (name: string) => name.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();
