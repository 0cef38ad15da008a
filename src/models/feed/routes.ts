import { map, text } from '#/core/records/fields';
import { answers } from '#/models/answers';
import { given } from '#/models/given';
import type { GroupDetailsEntity } from '#/models/groups/records';
import type { GetThumbnailModel } from '#/models/media/records';
import type { Attachment, PostDetailsEntity } from './records';

/** What a composer answers once the post is out. */
const created = answers<'created'>();

/** Films of one's own, which are stored by now, or one that plays where it was found. */
type ChosenVideos =
  | { readonly videoAttachments: readonly Attachment[] }
  | { readonly getThumbnailModel: GetThumbnailModel };

export const feedRoutes = {
  feedDetail: {
    /** Absent when only the post's id is known, as from a link. */
    item: given<PostDetailsEntity>().optional(),
    postId: text(),
    groupId: text(),
    commentId: text(),
    fromScreen: text(),
  },
  createPost: {
    groupId: text(),
    groupName: text(),
    fromScreen: text(),
    extra: map(),
    ...created,
  },
  createVideoPost: answers<ChosenVideos>(),
  editPost: {
    groupId: text(),
    groupName: text(),
    item: given<PostDetailsEntity>(),
    ...created,
  },
  /** Answers as the composer that it leads to. */
  forwardGroupScreen: {
    item: given<PostDetailsEntity>(),
    /** The group in which the user sees the post, unless those of all groups stand together there. */
    groupItem: given<GroupDetailsEntity>().optional(),
    ...created,
  },
  celebrationListScreen: { item: given<PostDetailsEntity>() },
  shareOnLinkedinScreen: { item: given<PostDetailsEntity>() },
  shareOnLinkedinWebScreen: { item: given<PostDetailsEntity>() },
};
