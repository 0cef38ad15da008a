import { MentionText } from '#/core/rich-text/mentionText';
import { session } from '#/core/session/session';
import { encodePathSegment, joinUrl } from '#/core/urls/url';
import { ThumbnailInfo } from '#/models/feed/records';
import { groupIconSource } from '#/models/groups/groupIcon';
import { Content } from '#/shared/compose/content';
import { LinkPreviewState } from '#/shared/compose/links/linkPreviewBloc';

/**
 * Returns the initial content of a post that forwards another one: a link to that post, and a card with the
 * name of its group.
 */
export function forwardedPost(extra: Readonly<Record<string, unknown>>): Content {
  const read = (key: string) => String(extra[key] ?? '');
  const path = `/home/${encodePathSegment(read('keyFromGroupId'))}/post/${encodePathSegment(read('keyPostId'))}`;
  const { href } = joinUrl(session().baseUrl, path);
  const card = new ThumbnailInfo({
    title: read('keyGroupName'),
    description: read('keyGroupDescription'),
    images: groupIconSource(read('keyGroupIcon')),
    url: href,
  });
  return new Content({
    message: new MentionText({ text: `${href} ` }),
    link: new LinkPreviewState({ card }),
  });
}
