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
export function forwardedPost(otherValues: Readonly<Record<string, unknown>>): Content {
  const getValue = (key: string) => String(otherValues[key] ?? '');
  const path = `/home/${encodePathSegment(getValue('keyFromGroupId'))}/post/${encodePathSegment(getValue('keyPostId'))}`;
  const { href } = joinUrl(session().baseUrl, path);
  const card = new ThumbnailInfo({
    title: getValue('keyGroupName'),
    description: getValue('keyGroupDescription'),
    images: groupIconSource(getValue('keyGroupIcon')),
    url: href,
  });
  return new Content({
    message: new MentionText({ text: `${href} ` }),
    link: new LinkPreviewState({ card }),
  });
}
