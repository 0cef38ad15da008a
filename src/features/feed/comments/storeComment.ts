/*
 * Sends new and edited comments to the backend and then brings the page up to date. Both paths
 * build their common fields from the bloc's state, wait for the request, announce the result and
 * start a reload that they don't wait for. If the request fails, the error reaches the caller and
 * neither the announcement nor the reload happens.
 */
import { run } from '#/core/operations/run';
import type { MentionText } from '#/core/rich-text/mentionText';
import { writeRichText } from '#/core/rich-text/writeRichText';
import { createComment, editComment, fetchComments } from '#/models/comments/operations';
import type { CommentDetailEntity } from '#/models/comments/records';
import type { GetThumbnailModel } from '#/models/media/records';
import type { AttachmentsState } from '#/shared/compose/files/attachmentsBloc';
import { loadPost } from '../details/loadPost';
import type { FeedBloc } from '../feedBloc';
import {
  CommentCreated,
  CommentEdited,
  type FeedCreateComment,
  type FeedPostEditComment,
} from './commentEvents';

export async function create(bloc: FeedBloc, event: FeedCreateComment): Promise<void> {
  const comment = written(bloc, event.message, event.files);
  await run(createComment, {
    ...comment,
    greetings: event.files.gifs,
    thumbnail: thumbnailOf(event.link),
  });
  bloc.announce(new CommentCreated());
  // A new comment has no place in the loaded list yet, so the list is refreshed instead of a
  // single entry.
  reload(bloc, () => bloc.comments.refresh(comment.postId));
}

export async function edit(bloc: FeedBloc, event: FeedPostEditComment): Promise<void> {
  const { commentId, files } = event;
  // `keptAttachments` and `attachments` are sent separately, next to the upload ids that `written`
  // adds.
  await run(editComment, {
    ...written(bloc, event.message, files),
    commentId,
    keptAttachments: files.keptAttachments,
    attachments: files.gifs,
  });
  bloc.announce(new CommentEdited());
  reload(bloc, () => refreshComment(bloc, commentId));
}

/** A comment as it travels, new or changed. */
function written(bloc: FeedBloc, message: MentionText, { uploadIds }: AttachmentsState) {
  // Only mentions with the trigger `@` and an id become tags. With `@` and `u1`, `@` without an
  // id, and another trigger with `x`, `tags` is just `u1`. Naming the group is passed on
  // separately as `groupTag`.
  const { postItem, groupID } = bloc.state;
  const { body, mentioned, namesGroup } = writeRichText(message, groupID);
  const colleagues = mentioned.filter(({ trigger, id }) => trigger === '@' && id !== '');
  return {
    postId: postItem.postId,
    body,
    tags: colleagues.map(({ id }) => id),
    groupTag: namesGroup,
    authUploads: uploadIds,
  };
}

/** Without its query, which may say who has looked the page up. */
function thumbnailOf({ title, description, images, ogImage, type, url }: GetThumbnailModel) {
  if (!url) return {};
  // An `ogImage` of `a.png?u=1` becomes `a.png`. If nothing is left of it, the first of `images`
  // is used, or an empty string.
  return { title, description, images: ogImage.split('?')[0] || images[0] || '', type, url };
}

/** Runs by itself: should it fail, trying again must not write the comment twice. */
function reload(bloc: FeedBloc, refresh: () => Promise<void>): void {
  const { postId } = bloc.state.postItem;
  const load = () => Promise.all([loadPost(bloc, postId), refresh()]);
  void bloc.runGuarded(load, { showLoading: false });
}

/** Brings a comment up to date where it stands, so that nobody loses their place in a long list. */
async function refreshComment(bloc: FeedBloc, commentId: string): Promise<void> {
  const isIt = (comment: CommentDetailEntity) => comment.commentId === commentId;
  const { postId: input } = bloc.state.postItem;
  // The page starts at the comment's loaded position. At index 23, two newer arrivals move it to
  // 25, which the page still covers if it is long enough. One newer deletion moves it to 22,
  // before the page, so the whole list is refreshed. An unlisted comment is looked for from 0.
  const offset = Math.max(0, bloc.comments.items.findIndex(isIt));
  const found = (await run(fetchComments, { input, offset, page: 0 })).find(isIt);
  if (found) bloc.comments.change(commentId, () => found);
  else await bloc.comments.refresh(input);
}
