/*
 * Computes the fields of a feed post that depend on its kind. A switch sends the post to a builder
 * for awards, recognitions, celebrations or leaderboards, and handles polls directly. The builders
 * take people from the company by ID, and picture addresses from the media function of the
 * context. Celebrations and leaderboards also pack their data as JSON text into htmlContent.
 */
import { dayText } from '#/core/format/dates';
import {
  AdditionalFeedDataResponse,
  AwardImage,
  LeaderboardUsers,
  LeaderboardUsersInfo,
  type PostDetail,
} from '#/models/feed/replies';
import type { Context } from '../api/operation';
import { employeeFields, encodedIdOf } from '../api/people';
import { awardOf, awards } from '../company/awards/awards';
import { ranking } from '../company/leaderboard';
import { people } from '../company/people/people';
import { plainText } from '../company/plain-text';
import type { Post } from '../company/posts/post';

/**
 * Taken from the parameter of copyWith, so it follows the model when fields are added or renamed.
 */
type Particulars = Parameters<PostDetail['copyWith']>[0];

/** Returns the fields that only posts of this kind have. */
export function particularsOf(post: Post, context: Context): Particulars {
  // Birthdays and new colleagues share one builder, and anniversaries add a version to its result.
  // A kind without a case gets no extra fields.
  switch (post.kind) {
    case 'awards':
      return award(post, context);
    case 'appreciate':
      return { ...recognition(post, context), awardFeedVersion: 1 };
    case 'poll':
      return { pollId: post.poll?.id };
    case 'leaderboard':
      return leaders(post, context);
    case 'today_birthday':
    case 'new_joinee_v2':
      return celebration(post, context);
    case 'today_work_anniversary':
      return { ...celebration(post, context), workAnnFeedVersion: 3 };
    default:
      return {};
  }
}

/**
 * The picture's path contains all that distinguishes it. For the kind appreciate, the core value 2
 * and the people 4 and 9, it is recognitions/appreciate/2/4-9.svg.
 */
const recognition = ({ kind, coreValueId, people }: Post, { media }: Context) => ({
  feedRender: media(`recognitions/${kind}/${coreValueId}/${people.join('-')}.svg`),
  showMoreCitation: true,
});

/**
 * The rendered picture is used twice, as feedRender and as the URL of the award image, while the
 * thumbnail is the icon of the award itself.
 */
function award(post: Post, context: Context): Particulars {
  const { name, icon } = awardOf(post);
  const shown = recognition(post, context);
  return {
    ...shown,
    awardFeedVersion: 3,
    awardCitationMsgVersion: 1,
    isDirectAward: false,
    isCitationToBeShown: 1,
    citationMessage: plainText(post.message),
    awardImage: new AwardImage({
      type: 'image',
      name,
      url: shown.feedRender,
      awardThumbnailPath: context.media(icon),
    }),
    // The highest award is given in the name of the company, so the nominator is hidden.
    additionalFeedData: new AdditionalFeedDataResponse({
      hideNominator: awardOf(post) === awards.at(-1),
    }),
  };
}

/**
 * The years are the difference of the calendar years since the person joined, without regard to
 * month and day. Someone who joined in 2019 has 5 in a post of 2024, and a person who joined in
 * the year of the post has 0.
 */
function celebration(post: Post, { company, media }: Context): Particulars {
  const { writtenAt, kind } = post;
  const data = post.people
    .map((id) => people(company).get(id))
    .map((person) => ({
      user_id: encodedIdOf(person),
      event_date: dayText(writtenAt),
      completed_year: writtenAt.getFullYear() - person.joined.getFullYear(),
    }));
  return {
    htmlContent: JSON.stringify({ data }),
    cardBgImage: media(`celebrations/${kind}.svg`),
  };
}

/** Returns the leaders of the month before the post. */
function leaders({ people: named, writtenAt }: Post, context: Context): Particulars {
  const { company } = context;
  // The period runs from the first day of the previous month to the first day of the post's month,
  // in local time. For a post of 15 January 2024 these are 1 December 2023 and 1 January 2024,
  // because Date turns the month -1 into December of the year before.
  const until = new Date(writtenAt.getFullYear(), writtenAt.getMonth(), 1);
  const from = new Date(until.getFullYear(), until.getMonth() - 1, 1);
  // People named in the post take precedence. Without them, the first three places of that month's
  // ranking are used, or fewer if it is shorter.
  const winners =
    named.length > 0
      ? named.map((id) => people(company).get(id))
      : ranking(company, { from, until })
          .slice(0, 3)
          .map(({ person }) => person);
  const month = from.toLocaleDateString('en', { month: 'long' });
  return {
    htmlContent: JSON.stringify({ data: [{ month_name: month, date: dayText(from) }] }),
    leaderboardUsers: new LeaderboardUsers({
      success: 1,
      status: 1,
      data: winners.map(
        (person) =>
          new LeaderboardUsersInfo({
            ...employeeFields(person, context),
            userId: encodedIdOf(person),
            employeeStatus: '1',
          }),
      ),
    }),
  };
}
