/*
 * Answers the operations on posts: the feed of a group, the relevant feed, a single post, and
 * publishing, changing, deleting and reporting. The feeds first collect the matching posts, then
 * cut a page and build details for that page alone. The mutations look up their group or post
 * inside runWithOutcome, so that a failure there becomes part of the outcome. Reading the feed of
 * a group also records the visit of the user.
 */
import {
  DeletePostResponseData,
  FeedDetailsData,
  FeedDetailsResponseData,
  PostSuccessResponseData,
  PostUpdateResponseData,
  ReportAbuseResponseData,
} from '#/models/feed/replies';
import { createReply } from '../api/create-reply';
import { parseMessageInput } from '../api/message-input';
import type { OperationContext, OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { getMap, getPage, getText, type Variables } from '../api/variables';
import { groups } from '../company/groups/groups';
import { canRead } from '../company/groups/membership';
import { people } from '../company/people/people';
import type { Post } from '../company/posts/post';
import {
  changePost,
  deletePost,
  findReadablePost,
  publishPost,
  reportPost,
  requirePost,
} from '../company/posts/posting';
import { posts } from '../company/posts/posts';
import { postDetail } from '../replies/posts';

export const operations: OperationTable = {
  /** Returns the posts of one group. */
  'feed.query.feed_query_feeds': (variables, context) => {
    const { company, user } = context;
    const group = groups(company).find(getText(variables, 'group_id'));
    // An unknown group and one that the user cannot read give the same empty feed, so the reply
    // does not tell them apart. Returning here also keeps such a request from being recorded as a
    // visit.
    if (!group || !canRead(group, user)) return toFeedReply([], variables, context);
    // This query changes state: the visit is set again for each page that is loaded, not just for
    // the first.
    group.lastVisits.set(user.id, new Date());
    return toFeedReply(posts(company).inGroup(group.id), variables, context);
  },

  'feed.query.fetch_relevant_feeds': (variables, context) => {
    const visiblePosts = posts(context.company).visibleTo(context.user);
    // The filter is skipped only if noFilterApplied is exactly true. A missing value gives the
    // recommended posts, and totalCount then counts those and not all visible posts.
    const matches =
      variables.noFilterApplied === true
        ? visiblePosts
        : visiblePosts.filter(isRecommendedFor(context));
    const newPostDetails = getPage(matches, variables).map((post) => postDetail(post, context));
    return createReply(FeedDetailsData, {
      releavantFeeds: { success: 1, totalCount: matches.length, newPostDetails },
    });
  },

  'feed.query.feed_query': (variables, context) => {
    // A post that is not found gives success 0, a message and an empty list, so the app has
    // something to show.
    const post = findReadablePost(context.company, context.user, getText(variables, 'post_id'));
    return createReply(FeedDetailsResponseData, {
      fetchFeedPost: {
        success: post ? 1 : 0,
        message: post ? '' : 'This post is not there any more.',
        postDetails: post ? [postDetail(post, context)] : [],
      },
    });
  },

  'feed.mutation.feed_post_query': (variables, context) => {
    const { company, user } = context;
    const input = getMap(variables, 'feed_input');
    const groupId = getText(input, 'group_id');
    // The message has to be ready before the post is published, so the group is looked up here
    // just for its wording. find with optional chaining lets an unknown group pass at this point.
    const isForAll = groups(company).find(groupId)?.isVisible;
    const readers = isForAll ? 'everybody' : 'the members of the group';
    const outcome = runWithOutcome(`Your post is there for ${readers} to read.`, () => {
      // This second lookup is the one that counts. It uses get inside the callback, so anything it
      // throws for an unknown group goes to runWithOutcome.
      const group = groups(company).get(groupId);
      publishPost(company, user, group, parseMessageInput(variables, input, context));
    });
    return createReply(PostSuccessResponseData, { feedPost: outcome });
  },

  'feed.mutation.feed_edit_query': (variables, context) => {
    const { company, user } = context;
    const input = getMap(variables, 'feed_input');
    const outcome = runWithOutcome('Your post is up to date.', () => {
      // The post must be found for this user before the new message is parsed and applied.
      const post = requirePost(company, user, getText(input, 'post_id'));
      changePost(user, post, parseMessageInput(variables, input, context));
    });
    return createReply(PostUpdateResponseData, { feedEditPost: outcome });
  },

  'feed.mutation.deletePostQuery': (variables, { company, user }) => {
    // The inner call runs first, so deletePost is not reached if requirePost throws.
    const outcome = runWithOutcome('The post is gone.', () =>
      deletePost(company, user, requirePost(company, user, getText(variables, 'post_id'))),
    );
    return createReply(DeletePostResponseData, { deletePost: outcome });
  },

  'feed.mutation.reportAbuseQuery': (variables, { company, user }) => {
    // This operation has the post id in feed_id, where the others use post_id.
    const outcome = runWithOutcome('Thank you. The admins will have a look.', () =>
      reportPost(user, requirePost(company, user, getText(variables, 'feed_id'))),
    );
    return createReply(ReportAbuseResponseData, { reportAbuse: outcome });
  },
};

/**
 * Builds the reply for the feed of a group. The relevant feed does not use it, because its reply
 * has other field names, releavantFeeds and newPostDetails. The total counts all matches, not the
 * page.
 */
function toFeedReply(
  matches: readonly Post[],
  variables: Variables,
  context: OperationContext,
): FeedDetailsData {
  const postDetails = getPage(matches, variables).map((post) => postDetail(post, context));
  return createReply(FeedDetailsData, {
    feeds: { success: 1, totalCount: matches.length, postDetails },
  });
}

/** Returns whether a post is recommended: it is by or about the user or a close colleague. */
function isRecommendedFor({ company, user }: OperationContext): (post: Post) => boolean {
  // This part runs once per request, and the returned function then checks each post against the
  // finished set. Looking up the colleagues in that function would repeat the work for every post.
  const employees = people(company);
  const closeColleagues = [
    user,
    employees.managerOf(user),
    ...employees.reportsOf(user),
    ...employees.peersOf(user),
  ];
  // The optional chaining is for a user without a manager. That puts undefined into the set, which
  // matches no numeric id.
  const ids = new Set(closeColleagues.map((person) => person?.id));
  // Say the user is 5, the manager 2 and a report 9. A post by 7 about 9 is recommended, and one
  // by 7 about 6 is not, unless 6 or 7 is a peer.
  return (post) => ids.has(post.authorId) || post.people.some((id) => ids.has(id));
}
