/*
 * Answers the operations on comments and claps. The queries look for a post with
 * requireReadablePost and return an empty list if there is none, while the comment mutations call
 * requirePost inside runWithOutcome, so that a failure becomes part of the outcome. Both clap
 * mutations go through toggleClap. The entries for the app are built by commentDetail and
 * toClapEntry.
 */
import {
  ClapCountListData,
  ClapCountUserData,
  ClapOnCommentData,
  ClapOnPostData,
  CommentDetail,
  CommentListData,
  CommentResponseData,
  DeleteCommentResponseData,
  UpdateCommentData,
} from '#/models/comments/replies';
import { createRecord, createReply } from '../api/create-reply';
import { parseMessageInput } from '../api/message-input';
import type { OperationContext, OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { employeeFields } from '../api/people';
import { getMap, getPage, getText, type Variables } from '../api/variables';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { addComment, changeComment, deleteComment, setClap } from '../company/posts/interactions';
import type { Comment } from '../company/posts/post';
import { findReadablePost, requirePost } from '../company/posts/posting';
import { findAuthor } from '../replies/authors';
import { toMessageFields } from '../replies/posts';

export const operations: OperationTable = {
  'feed.query.comment_query': (variables, context) => {
    // A post that is not found gives success 1 with no comments. The total is taken from all
    // comments before the page is cut.
    const matches = requireReadablePost(variables, context)?.comments ?? [];
    const commentDetails = getPage(matches, variables).map((comment) =>
      commentDetail(comment, context),
    );
    return createReply(CommentListData, {
      comments: { success: 1, totalComments: matches.length, commentDetails },
    });
  },

  'feed.mutation.comment_post_query': (variables, context) => {
    const { company, user } = context;
    const outcome = runWithOutcome('Your comment is there.', () => {
      const input = getMap(variables, 'comment_input');
      // The post is looked up before the message is parsed, so without a post nothing is parsed or
      // added. The parser gets the whole variables as well as the nested comment_input.
      const post = requirePost(company, user, getText(input, 'post_id'));
      addComment(company, user, post, parseMessageInput(variables, input, context));
    });
    return createReply(CommentResponseData, { commentPost: outcome });
  },

  'feed.mutation.feed_comment_edit_query': (variables, context) => {
    const { company, user } = context;
    const outcome = runWithOutcome('Your comment is up to date.', () => {
      const input = getMap(variables, 'comment_input');
      const post = requirePost(company, user, getText(input, 'post_id'));
      // A comment is identified by its post together with its own id, so both have to come from
      // the same input.
      changeComment(
        user,
        post,
        getText(input, 'comment_id'),
        parseMessageInput(variables, input, context),
      );
    });
    return createReply(UpdateCommentData, { feedEditComment: outcome });
  },

  'feed.mutation.deleteCommentQuery': (variables, { company, user }) => {
    const outcome = runWithOutcome('The comment is gone.', () => {
      // Unlike adding and editing, deleting has its ids directly in the variables and not in
      // comment_input.
      const post = requirePost(company, user, getText(variables, 'post_id'));
      deleteComment(company, user, post, getText(variables, 'comment_id'));
    });
    return createReply(DeleteCommentResponseData, { deleteComment: outcome });
  },

  'feed.query.clap_count_user': (variables, context) => {
    const { company, user } = context;
    // The claps hold the ids of people. They are copied into an array, which can be paged and
    // counted, and only the people on the page are looked up. dataLength still counts all claps.
    const claps = [...(requireReadablePost(variables, context)?.claps ?? [])];
    const clappers = getPage(claps, variables).map((id) => people(company).get(id));
    return createReply(ClapCountListData, {
      clapCountUser: {
        success: 1,
        userId: user.id,
        dataLength: claps.length,
        data: clappers.map((person) => new ClapCountUserData(toClapEntry(person, context))),
      },
    });
  },

  'feed.mutation.clap_on_post': (variables, context) => {
    // The data describes the acting user, whether the clap was set or taken back. The reply for a
    // comment has no such entry.
    return createReply(ClapOnPostData, {
      clapOnPost: {
        ...toggleClap(variables, 'post_id', context),
        data: toClapEntry(context.user, context),
      },
    });
  },

  'feed.mutation.clap_on_comment': (variables, context) => {
    return createReply(ClapOnCommentData, {
      clapOnComment: toggleClap(variables, 'comment_id', context),
    });
  },
};

/**
 * Returns undefined if there is no such post for the user, so callers need a fallback like the
 * empty lists above.
 */
const requireReadablePost = (variables: Variables, { company, user }: OperationContext) =>
  findReadablePost(company, user, getText(variables, 'post_id'));

/**
 * Sets the clap to the state in clapCheck, and does not flip the stored one, so repeating a call
 * asks for the same state again. Only the value true turns it on: a missing value or the text
 * 'true' turns it off. The name tells which variable has the id, and setClap takes the id of a
 * post or a comment alike.
 */
function toggleClap(variables: Variables, name: string, { company, user }: OperationContext) {
  const isOn = variables.clapCheck === true;
  const outcome = runWithOutcome('', () => setClap(company, user, getText(variables, name), isOn));
  // After a failure the clap is reported as the opposite of what was asked. With clapCheck true,
  // success gives 'true' and a failure gives 'false'. The app gets the state as text, not as a
  // boolean.
  return { ...outcome, isClapped: String(outcome.success === 1 ? isOn : !isOn) };
}

/**
 * The message fields are spread first, so the fields below win if a name occurs in both. The
 * report and like fields are constants and do not depend on the comment.
 */
function commentDetail(comment: Comment, context: OperationContext): CommentDetail {
  return createRecord(CommentDetail, {
    ...toMessageFields(comment, context),
    commentId: comment.id,
    commentType: 'post',
    commentsBy: findAuthor(comment, context),
    isReported: false,
    isReactLiked: false,
    reactLikeCount: 0,
  });
}

/**
 * Describes a person who clapped. loggedUser compares the objects and not their ids, so it is true
 * only if the person is the very object in the context. A copy with the same id would give false.
 */
const toClapEntry = (person: Person, context: OperationContext) => ({
  ...employeeFields(person, context),
  employeeUserId: String(person.id),
  employeeStatus: '1',
  loggedUser: person === context.user,
});
