import {
  DeletePostResponseData,
  FeedDetailsData,
  FeedDetailsResponseData,
  PostSuccessResponseData,
  PostUpdateResponseData,
  ReportAbuseResponseData,
} from '#/models/feed/replies';
import { answer } from '../api/answer';
import { draftIn } from '../api/drafts';
import type { Context, Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { mapIn, pageOf, textIn, type Variables } from '../api/variables';
import { mayRead } from '../company/groups/belonging';
import { groups } from '../company/groups/groups';
import { people } from '../company/people/people';
import type { Post } from '../company/posts/post';
import {
  changePost,
  deletePost,
  postFor,
  publish,
  readablePost,
  report,
} from '../company/posts/posting';
import { posts } from '../company/posts/posts';
import { postDetail } from '../replies/posts';

export const operations: Operations = {
  /** Returns the posts of one group. */
  'feed.query.feed_query_feeds': (variables, context) => {
    const { company, user } = context;
    const group = groups(company).find(textIn(variables, 'group_id'));
    if (!group || !mayRead(group, user)) return feeds([], variables, context);
    group.visits.set(user.id, new Date());
    return feeds(posts(company).inGroup(group.id), variables, context);
  },

  'feed.query.fetch_relevant_feeds': (variables, context) => {
    const all = posts(context.company).visibleTo(context.user);
    const found = variables.noFilterApplied === true ? all : all.filter(isAbout(context));
    const newPostDetails = pageOf(found, variables).map((post) => postDetail(post, context));
    return answer(FeedDetailsData, {
      releavantFeeds: { success: 1, totalCount: found.length, newPostDetails },
    });
  },

  'feed.query.feed_query': (variables, context) => {
    const post = readablePost(context.company, context.user, textIn(variables, 'post_id'));
    return answer(FeedDetailsResponseData, {
      fetchFeedPost: {
        success: post ? 1 : 0,
        message: post ? '' : 'This post is not there any more.',
        postDetails: post ? [postDetail(post, context)] : [],
      },
    });
  },

  'feed.mutation.feed_post_query': (variables, context) => {
    const { company, user } = context;
    const input = mapIn(variables, 'feed_input');
    const groupId = textIn(input, 'group_id');
    const isForAll = groups(company).find(groupId)?.isVisible;
    const readers = isForAll ? 'everybody' : 'the members of the group';
    const outcome = outcomeOf(`Your post is there for ${readers} to read.`, () => {
      const group = groups(company).get(groupId);
      publish(company, user, group, draftIn(variables, input, context));
    });
    return answer(PostSuccessResponseData, { feedPost: outcome });
  },

  'feed.mutation.feed_edit_query': (variables, context) => {
    const { company, user } = context;
    const input = mapIn(variables, 'feed_input');
    const outcome = outcomeOf('Your post is up to date.', () => {
      const post = postFor(company, user, textIn(input, 'post_id'));
      changePost(user, post, draftIn(variables, input, context));
    });
    return answer(PostUpdateResponseData, { feedEditPost: outcome });
  },

  'feed.mutation.deletePostQuery': (variables, { company, user }) => {
    const outcome = outcomeOf('The post is gone.', () =>
      deletePost(company, user, postFor(company, user, textIn(variables, 'post_id'))),
    );
    return answer(DeletePostResponseData, { deletePost: outcome });
  },

  'feed.mutation.reportAbuseQuery': (variables, { company, user }) => {
    const outcome = outcomeOf('Thank you. The admins will have a look.', () =>
      report(user, postFor(company, user, textIn(variables, 'feed_id'))),
    );
    return answer(ReportAbuseResponseData, { reportAbuse: outcome });
  },
};

function feeds(found: readonly Post[], variables: Variables, context: Context): FeedDetailsData {
  const postDetails = pageOf(found, variables).map((post) => postDetail(post, context));
  return answer(FeedDetailsData, {
    feeds: { success: 1, totalCount: found.length, postDetails },
  });
}

/** Returns whether a post is recommended: it is by or about the user or a close colleague. */
function isAbout({ company, user }: Context): (post: Post) => boolean {
  const staff = people(company);
  const close = [user, staff.managerOf(user), ...staff.reportsOf(user), ...staff.peersOf(user)];
  const ids = new Set(close.map((person) => person?.id));
  return (post) => ids.has(post.authorId) || post.people.some((id) => ids.has(id));
}
