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
import { answer, fill } from '../api/answer';
import { draftIn } from '../api/drafts';
import type { Context, Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { employeeFields } from '../api/people';
import { mapIn, pageOf, textIn, type Variables } from '../api/variables';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { changeComment, clap, comment, deleteComment } from '../company/posts/answering';
import type { Comment } from '../company/posts/post';
import { postFor, readablePost } from '../company/posts/posting';
import { authorOf } from '../replies/authors';
import { writingOf } from '../replies/posts';

export const operations: Operations = {
  'feed.query.comment_query': (variables, context) => {
    const found = readable(variables, context)?.comments ?? [];
    const commentDetails = pageOf(found, variables).map((each) => commentDetail(each, context));
    return answer(CommentListData, {
      comments: { success: 1, totalComments: found.length, commentDetails },
    });
  },

  'feed.mutation.comment_post_query': (variables, context) => {
    const { company, user } = context;
    const outcome = outcomeOf('Your comment is there.', () => {
      const input = mapIn(variables, 'comment_input');
      const post = postFor(company, user, textIn(input, 'post_id'));
      comment(company, user, post, draftIn(variables, input, context));
    });
    return answer(CommentResponseData, { commentPost: outcome });
  },

  'feed.mutation.feed_comment_edit_query': (variables, context) => {
    const { company, user } = context;
    const outcome = outcomeOf('Your comment is up to date.', () => {
      const input = mapIn(variables, 'comment_input');
      const post = postFor(company, user, textIn(input, 'post_id'));
      changeComment(user, post, textIn(input, 'comment_id'), draftIn(variables, input, context));
    });
    return answer(UpdateCommentData, { feedEditComment: outcome });
  },

  'feed.mutation.deleteCommentQuery': (variables, { company, user }) => {
    const outcome = outcomeOf('The comment is gone.', () => {
      const post = postFor(company, user, textIn(variables, 'post_id'));
      deleteComment(company, user, post, textIn(variables, 'comment_id'));
    });
    return answer(DeleteCommentResponseData, { deleteComment: outcome });
  },

  'feed.query.clap_count_user': (variables, context) => {
    const { company, user } = context;
    const claps = [...(readable(variables, context)?.claps ?? [])];
    const clappers = pageOf(claps, variables).map((id) => people(company).get(id));
    return answer(ClapCountListData, {
      clapCountUser: {
        success: 1,
        userId: user.id,
        dataLength: claps.length,
        data: clappers.map((person) => new ClapCountUserData(clapperOf(person, context))),
      },
    });
  },

  'feed.mutation.clap_on_post': (variables, context) => {
    return answer(ClapOnPostData, {
      clapOnPost: {
        ...clapping(variables, 'post_id', context),
        data: clapperOf(context.user, context),
      },
    });
  },

  'feed.mutation.clap_on_comment': (variables, context) => {
    return answer(ClapOnCommentData, { clapOnComment: clapping(variables, 'comment_id', context) });
  },
};

const readable = (variables: Variables, { company, user }: Context) =>
  readablePost(company, user, textIn(variables, 'post_id'));

function clapping(variables: Variables, name: string, { company, user }: Context) {
  const isOn = variables.clapCheck === true;
  const outcome = outcomeOf('', () => clap(company, user, textIn(variables, name), isOn));
  return { ...outcome, isClapped: String(outcome.success === 1 ? isOn : !isOn) };
}

function commentDetail(written: Comment, context: Context): CommentDetail {
  return fill(CommentDetail, {
    ...writingOf(written, context),
    commentId: written.id,
    commentType: 'post',
    commentsBy: authorOf(written, context),
    isReported: false,
    isReactLiked: false,
    reactLikeCount: 0,
  });
}

const clapperOf = (person: Person, context: Context) => ({
  ...employeeFields(person, context),
  employeeUserId: String(person.id),
  employeeStatus: '1',
  loggedUser: person === context.user,
});
