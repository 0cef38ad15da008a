/*
 * Adds to a post what its kind requires, such as the picture of an award, the ID of a poll or the
 * winners of a month. The exported function picks a builder by the kind of the post, and the
 * builders return plain objects that postDetail merges into its record. Awards and recognitions
 * share the fields of their rendered picture, and birthdays, anniversaries and new colleagues
 * share those of a celebration.
 */
import { isoDay } from '#/core/format/dates';
import {
  AdditionalFeedDataResponse,
  AwardImage,
  LeaderboardUsers,
  LeaderboardUsersInfo,
  type PostDetail,
} from '#/models/feed/replies';
import type { OperationContext } from '../api/operation';
import { employeeFields, encodeId } from '../api/people';
import { awardOf, awards } from '../company/awards/awards';
import { ranking } from '../company/leaderboard';
import { people } from '../company/people/people';
import { plainText } from '../company/plain-text';
import type { Post } from '../company/posts/post';

/**
 * Derived from the model, whose copyWith accepts any selection of fields. That is why the default
 * case can return an empty object.
 */
type PostKindFields = Parameters<PostDetail['copyWith']>[0];

/** Returns the fields that only posts of this kind have. */
export function getPostKindFields(post: Post, context: OperationContext): PostKindFields {
  // The version numbers are added here where kinds share a builder, so that the builder itself
  // stays the same for both.
  switch (post.kind) {
    case 'awards':
      return awardFields(post, context);
    case 'appreciate':
      return { ...recognitionFields(post, context), awardFeedVersion: 1 };
    case 'poll':
      return { pollId: post.poll?.id };
    case 'leaderboard':
      return leaderboardFields(post, context);
    case 'today_birthday':
    case 'new_joinee_v2':
      return celebrationFields(post, context);
    case 'today_work_anniversary':
      return { ...celebrationFields(post, context), workAnnFeedVersion: 3 };
    default:
      return {};
  }
}

/**
 * The IDs of the people are joined by hyphens in the order of the post, so another order gives
 * another address. The people 7 and 3 with the core value 1 end in /1/7-3.svg.
 */
const recognitionFields = (
  { kind, coreValueId, people }: Post,
  { mediaUrl }: OperationContext,
) => ({
  feedRender: mediaUrl(`recognitions/${kind}/${coreValueId}/${people.join('-')}.svg`),
  showMoreCitation: true,
});

/**
 * The message is sent a second time as citationMessage, after plainText has converted it. The post
 * keeps its original message in the common fields.
 */
function awardFields(post: Post, context: OperationContext): PostKindFields {
  const { name, icon } = awardOf(post);
  const shownFields = recognitionFields(post, context);
  return {
    ...shownFields,
    awardFeedVersion: 3,
    awardCitationMsgVersion: 1,
    isDirectAward: false,
    isCitationToBeShown: 1,
    citationMessage: plainText(post.message),
    awardImage: new AwardImage({
      type: 'image',
      name,
      url: shownFields.feedRender,
      awardThumbnailPath: context.mediaUrl(icon),
    }),
    // The highest award is given in the name of the company, so the nominator is hidden.
    additionalFeedData: new AdditionalFeedDataResponse({
      hideNominator: awardOf(post) === awards.at(-1),
    }),
  };
}

/**
 * Works for several people in one post; each gets an entry in data, in the order of the post. The
 * year count uses the date of joining for all kinds, birthdays included, and ignores months:
 * joined in 2021 and posted in 2024 gives 3.
 */
function celebrationFields(post: Post, { company, mediaUrl }: OperationContext): PostKindFields {
  const { writtenAt, kind } = post;
  const data = post.people
    .map((id) => people(company).get(id))
    .map((person) => ({
      user_id: encodeId(person),
      event_date: isoDay(writtenAt),
      completed_year: writtenAt.getFullYear() - person.joined.getFullYear(),
    }));
  return {
    htmlContent: JSON.stringify({ data }),
    cardBgImage: mediaUrl(`celebrations/${kind}.svg`),
  };
}

/** Returns the leaders of the month before the post. */
function leaderboardFields(
  { people: winnerIds, writtenAt }: Post,
  context: OperationContext,
): PostKindFields {
  const { company } = context;
  // Despite its name, this is the first moment of the post's own month, which closes the period
  // before it. For a post of 10 March it is 1 March, and startOfMonth is 1 February. In January,
  // the month -1 makes Date go back to December of the previous year.
  const endOfMonth = new Date(writtenAt.getFullYear(), writtenAt.getMonth(), 1);
  const startOfMonth = new Date(endOfMonth.getFullYear(), endOfMonth.getMonth() - 1, 1);
  // The ranking is computed only if the post names no winners. A post with winners keeps them,
  // even if the points of that month would give another order.
  const winners =
    winnerIds.length > 0
      ? winnerIds.map((id) => people(company).get(id))
      : ranking(company, { from: startOfMonth, until: endOfMonth })
          .slice(0, 3)
          .map(({ person }) => person);
  // The language is fixed to English, so the name doesn't depend on the settings of the machine.
  const month = startOfMonth.toLocaleDateString('en', { month: 'long' });
  return {
    htmlContent: JSON.stringify({ data: [{ month_name: month, date: isoDay(startOfMonth) }] }),
    leaderboardUsers: new LeaderboardUsers({
      success: 1,
      status: 1,
      data: winners.map(
        (person) =>
          new LeaderboardUsersInfo({
            ...employeeFields(person, context),
            userId: encodeId(person),
            employeeStatus: '1',
          }),
      ),
    }),
  };
}
