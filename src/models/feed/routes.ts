import { map, string } from '#/core/records/fields';
import type { GroupDetailsEntity } from '#/models/groups/records';
import type { GetThumbnailModel } from '#/models/media/records';
import { requiredRecord } from '#/models/requiredRecord';
import { closesWith } from '#/models/routeResult';
import type { Attachment, PostDetailsEntity } from './records';

/** The editor closes with `'created'` after the post has been published. */
const withCreatedResult = closesWith<'created'>();

/** Uploaded videos, or a link to a video on another website. */
type ChosenVideos =
  | { readonly videoAttachments: readonly Attachment[] }
  | { readonly getThumbnailModel: GetThumbnailModel };

export const feedRoutes = {
  feedDetail: {
    /** `undefined` if only the id of the post is known, as after opening a link. */
    item: requiredRecord<PostDetailsEntity>().optional(),
    postId: string(),
    groupId: string(),
    commentId: string(),
    fromScreen: string(),
  },
  createPost: {
    groupId: string(),
    groupName: string(),
    fromScreen: string(),
    extra: map(),
    ...withCreatedResult,
  },
  createVideoPost: closesWith<ChosenVideos>(),
  editPost: {
    groupId: string(),
    groupName: string(),
    item: requiredRecord<PostDetailsEntity>(),
    ...withCreatedResult,
  },
  /** The page closes with the result of the editor that it opens. */
  forwardGroupScreen: {
    item: requiredRecord<PostDetailsEntity>(),
    /** The group in which the user sees the post. `undefined` if the feed contains posts of all groups. */
    groupItem: requiredRecord<GroupDetailsEntity>().optional(),
    ...withCreatedResult,
  },
  celebrationListScreen: { item: requiredRecord<PostDetailsEntity>() },
  shareOnLinkedinScreen: { item: requiredRecord<PostDetailsEntity>() },
  shareOnLinkedinWebScreen: { item: requiredRecord<PostDetailsEntity>() },
};
