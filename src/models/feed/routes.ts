import { map, string } from '#/core/records/fields';
import type { GroupDetailsEntity } from '#/models/groups/records';
import type { GetThumbnailModel } from '#/models/media/records';
import { requiredRecord } from '#/models/requiredRecord';
import { closesWith } from '#/models/routeResult';
import type { Attachment, PostDetailsEntity } from './records';

/** What a composer answers once the post is out. */
const withCreatedResult = closesWith<'created'>();

/** Films of one's own, which are stored by now, or one that plays where it was found. */
type ChosenVideos =
  | { readonly videoAttachments: readonly Attachment[] }
  | { readonly getThumbnailModel: GetThumbnailModel };

export const feedRoutes = {
  feedDetail: {
    /** Absent when only the post's id is known, as from a link. */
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
  /** Answers as the composer that it leads to. */
  forwardGroupScreen: {
    item: requiredRecord<PostDetailsEntity>(),
    /** The group in which the user sees the post, unless those of all groups stand together there. */
    groupItem: requiredRecord<GroupDetailsEntity>().optional(),
    ...withCreatedResult,
  },
  celebrationListScreen: { item: requiredRecord<PostDetailsEntity>() },
  shareOnLinkedinScreen: { item: requiredRecord<PostDetailsEntity>() },
  shareOnLinkedinWebScreen: { item: requiredRecord<PostDetailsEntity>() },
};
