/*
 * Lists the appreciations and awards that a person has received, and the posts that they wrote.
 * These aren't separate records: each list is a filter over the posts that the current user may
 * see, so two users can get different lists and counts for the same person. The operations first
 * settle whose profile is meant with findRequestedPerson, then filter, cut out a page and convert
 * only that page.
 */
import {
  ReceivedAppreciation,
  ReceviedAward,
  UserAppreciationResponseData,
  UserCreatedFeeds,
  UserRewardRecognitionResponseData,
} from '#/models/profile/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationContext, OperationTable } from '../api/operation';
import { employeeFields, findPerson } from '../api/people';
import { getPage, getText, type Variables } from '../api/variables';
import { awardOf } from '../company/awards/awards';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { plainText } from '../company/plain-text';
import type { Post } from '../company/posts/post';
import { posts } from '../company/posts/posts';
import { coreValueWith } from '../company/values';
import { ErrorReply } from '../http/error-reply';
import { postDetail } from '../replies/posts';

/** Operations for the lists on a profile: the person's posts, and the recognitions they received. */
export const operations: OperationTable = {
  'profile_mobile.query.user_appreciations_query': (variables, context) => {
    const matches = listReceivedPosts(
      'appreciate',
      findRequestedPerson(variables, 'user_id', context),
      context,
    );
    // The count in the reply uses `matches`, not this page, so the total stays the same from page
    // to page.
    const receivedAppreciations = getPage(matches, variables).map((post) => {
      const giver = toGiver(post, context);
      // The name is looked up by the id of the core value and stays undefined if there is no such
      // value. The icon path is formed from the id alone.
      return createRecord(ReceivedAppreciation, {
        badgeIcon: context.mediaUrl(`values/${post.coreValueId}.svg`),
        badgeName: coreValueWith(post.coreValueId)?.name,
        badgeDate: toSecondsText(post.writtenAt),
        citationMessage: plainText(post.message),
        feedId: post.id,
        groupId: post.groupId,
        givenByName: giver.employeeFullName,
        givenBy: giver,
      });
    });
    return createReply(UserAppreciationResponseData, {
      fetchUserAppreciations: {
        receivedAppreciationCount: matches.length,
        receivedAppreciations,
      },
    });
  },

  'profile_mobile.query.user_reward_and_recognition': (variables, context) => {
    const matches = listReceivedPosts(
      'awards',
      findRequestedPerson(variables, 'user_id', context),
      context,
    );
    const receviedAward = getPage(matches, variables).map((post) => {
      const { name, icon } = awardOf(post);
      const giver = toGiver(post, context);
      // `nominatedby` and `nominatedBy` are two different fields: the first holds the giver's name
      // as text, the second the giver's full details.
      return createRecord(ReceviedAward, {
        awardedDate: toSecondsText(post.writtenAt),
        citationMessage: plainText(post.message),
        nominatedby: giver.employeeFullName,
        nominatedBy: giver,
        awardDetails: { name, icon: context.mediaUrl(icon) },
        feedUrl: `/home/${post.groupId}/post/${post.id}`,
      });
    });
    return createReply(UserRewardRecognitionResponseData, {
      fetchUserRewardsAndRecognition: {
        receviedAwardCount: matches.length,
        receviedAward,
      },
    });
  },

  /** Returns the posts of a person. Their timestamps are in seconds, but those of the feed in milliseconds. */
  'feed_mobile.query.disscusionOnGroup': (variables, context) => {
    const { id } = findRequestedPerson(variables, 'created_by', context);
    // Contains the visible posts of any kind that this person wrote, because the filter compares
    // nothing but the author.
    const thankYouPosts = posts(context.company)
      .visibleTo(context.user)
      .filter((post) => post.authorId === id);
    // Starts from the same post details as elsewhere and replaces just the two times. A post that
    // was never edited shows its writing time as the update time.
    const postDetails = getPage(thankYouPosts, variables).map((post) =>
      postDetail(post, context).copyWith({
        createdAt: toSecondsText(post.writtenAt),
        updatedAt: toSecondsText(post.editedAt ?? post.writtenAt),
      }),
    );
    return createReply(UserCreatedFeeds, { discussionOnGroup: { success: 1, postDetails } });
  },
};

/**
 * Takes the person from the named variable, or the current user if it is empty. An id that matches
 * nobody ends the request with 404, so callers can rely on getting a person.
 */
function findRequestedPerson(
  variables: Variables,
  name: string,
  { company, user }: OperationContext,
): Person {
  const person = findPerson(company, getText(variables, name) || user.id);
  if (!person) throw new ErrorReply(404, 'PERSON-404', 'This person does not work here any more.');
  return person;
}

/**
 * Finds the posts of one kind that name the person among their people. Visibility is checked for
 * the user who asks, not for the person on the profile.
 */
const listReceivedPosts = (
  kind: Post['kind'],
  { id }: Person,
  { company, user }: OperationContext,
) =>
  posts(company)
    .visibleTo(user)
    .filter((post) => post.kind === kind && post.people.includes(id));

/**
 * The giver of a recognition is the author of its post.
 */
const toGiver = ({ authorId }: Post, context: OperationContext) =>
  employeeFields(people(context.company).get(authorId), context);

/**
 * Drops the milliseconds and doesn't round: 1999 ms gives '1'.
 */
const toSecondsText = (date: Date) => String(Math.floor(date.getTime() / 1000));
