import {
  ReceivedAppreciation,
  ReceviedAward,
  UserAppreciationResponseData,
  UserCreatedFeeds,
  UserRewardRecognitionResponseData,
} from '#/models/profile/replies';
import { answer, fill } from '../api/answer';
import type { Context, Operations } from '../api/operation';
import { employeeFields, personWith } from '../api/people';
import { pageOf, textIn, type Variables } from '../api/variables';
import { awardOf } from '../company/awards/awards';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { plainText } from '../company/plain-text';
import type { Post } from '../company/posts/post';
import { posts } from '../company/posts/posts';
import { coreValueWith } from '../company/values';
import { Refusal } from '../http/refusal';
import { postDetail } from '../replies/posts';

/** Operations for the lists on a profile: the person's posts, and the recognitions they received. */
export const operations: Operations = {
  'profile_mobile.query.user_appreciations_query': (variables, context) => {
    const found = received('appreciate', personIn(variables, 'user_id', context), context);
    const receivedAppreciations = pageOf(found, variables).map((post) => {
      const giver = giverOf(post, context);
      return fill(ReceivedAppreciation, {
        badgeIcon: context.media(`values/${post.coreValueId}.svg`),
        badgeName: coreValueWith(post.coreValueId)?.name,
        badgeDate: inSeconds(post.writtenAt),
        citationMessage: plainText(post.message),
        feedId: post.id,
        groupId: post.groupId,
        givenByName: giver.employeeFullName,
        givenBy: giver,
      });
    });
    return answer(UserAppreciationResponseData, {
      fetchUserAppreciations: {
        receivedAppreciationCount: found.length,
        receivedAppreciations,
      },
    });
  },

  'profile_mobile.query.user_reward_and_recognition': (variables, context) => {
    const found = received('awards', personIn(variables, 'user_id', context), context);
    const receviedAward = pageOf(found, variables).map((post) => {
      const { name, icon } = awardOf(post);
      const giver = giverOf(post, context);
      return fill(ReceviedAward, {
        awardedDate: inSeconds(post.writtenAt),
        citationMessage: plainText(post.message),
        nominatedby: giver.employeeFullName,
        nominatedBy: giver,
        awardDetails: { name, icon: context.media(icon) },
        feedUrl: `/home/${post.groupId}/post/${post.id}`,
      });
    });
    return answer(UserRewardRecognitionResponseData, {
      fetchUserRewardsAndRecognition: {
        receviedAwardCount: found.length,
        receviedAward,
      },
    });
  },

  /** Returns the posts of a person. Their timestamps are in seconds, but those of the feed in milliseconds. */
  'feed_mobile.query.disscusionOnGroup': (variables, context) => {
    const { id } = personIn(variables, 'created_by', context);
    const written = posts(context.company)
      .visibleTo(context.user)
      .filter((post) => post.authorId === id);
    const postDetails = pageOf(written, variables).map((post) =>
      postDetail(post, context).copyWith({
        createdAt: inSeconds(post.writtenAt),
        updatedAt: inSeconds(post.editedAt ?? post.writtenAt),
      }),
    );
    return answer(UserCreatedFeeds, { discussionOnGroup: { success: 1, postDetails } });
  },
};

function personIn(variables: Variables, name: string, { company, user }: Context): Person {
  const person = personWith(company, textIn(variables, name) || user.id);
  if (!person) throw new Refusal(404, 'PERSON-404', 'This person does not work here any more.');
  return person;
}

const received = (kind: Post['kind'], { id }: Person, { company, user }: Context) =>
  posts(company)
    .visibleTo(user)
    .filter((post) => post.kind === kind && post.people.includes(id));

const giverOf = ({ authorId }: Post, context: Context) =>
  employeeFields(people(context.company).get(authorId), context);

const inSeconds = (date: Date) => String(Math.floor(date.getTime() / 1000));
