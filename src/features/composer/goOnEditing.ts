import { unfinishedWork } from '#/core/session/unfinishedWork';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { Draft } from '#/shared/compose/draft';
import { LinkPreviewState } from '#/shared/compose/links/linkPreviewBloc';
import type { KeptDraft } from '#/shared/compose/useDraft';

/**
 * Opens a post that has been published, with the draft as it has become since then: the new words, the
 * files that were added, and without those that were taken out.
 * @param sent the uploads that the post went out with, in its order
 */
export function goOnEditing(
  post: PostDetailsEntity,
  { message, files, link }: Draft,
  sent: readonly string[],
): void {
  const left = new Set(files.uploadIds);
  const attachmentList = post.attachments.filter((_, place) => {
    const upload = sent[place];
    return upload === undefined || left.has(upload);
  });
  const mediaList = files.mediaList.filter(({ uploadAuthId }) => !sent.includes(uploadAuthId));
  const draft: KeptDraft = {
    message,
    files: files.copyWith({ attachmentList, mediaList, videoAttachments: [] }),
    link: new LinkPreviewState({ getThumbnailModel: link, isPicked: true }),
  };
  unfinishedWork().keep(`post ${post.postId}`, draft);
  const { groupId, groupDetails } = post;
  const { groupName } = groupDetails;
  void appNavigator().push(AppRouteInfo.editPost({ groupId, groupName, item: post }));
}
