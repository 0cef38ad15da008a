import { run } from '#/core/operations/run';
import { list, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { isWholeGroup } from '#/core/rich-text/entityData';
import { Mentionable, type MentionText } from '#/core/rich-text/mentionText';
import type { TypedWord } from '#/core/rich-text/typedWord';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { fetchBadges } from '#/models/awards/operations';
import { searchEmployeesToMention } from '#/models/people/operations';

export class MentionSearched extends record('MentionSearched', {
  trigger: text(),
  term: text(),
  groupId: text(),
}) {}

class MentionSearchState extends record('MentionSearchState', {
  found: list(Mentionable),
}) {}

/** Finds colleagues and core values to suggest while the user types. */
export class MentionSearchBloc extends BaseFeatureBloc<MentionSearchState, MentionSearched> {
  constructor() {
    super(new MentionSearchState());
    // Suggestions come unasked, so a failure isn't reported.
    this.on(MentionSearched, (search) =>
      this.load(async () => ({ found: await find(search) }), {
        newest: 'search',
        reportError: 'never',
      }),
    );
  }
}

async function find({ trigger, term, groupId }: MentionSearched): Promise<readonly Mentionable[]> {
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
