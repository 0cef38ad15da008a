import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { chooseOption } from '#/navigation/chooseOption';
import { type PostPage, postOptions } from './postOptions';

/**
 * Offers what the user may do with a post, or how it can be shared, and does what is chosen. Who may
 * do nothing with a post can still share it.
 */
export async function openPostOptions(
  post: PostDetailsEntity,
  kind: keyof typeof postOptions,
  page: PostPage,
): Promise<void> {
  const offered = postOptions[kind].filter(
    ({ isOffered }) => isOffered?.(post, page.bloc.state) ?? true,
  );
  if (offered.length === 0) return openPostOptions(post, 'share', page);
  const title = text(kind === 'share' ? 'share' : 'more_options');
  const chosen = await chooseOption(offered, title);
  await chosen?.choose(post, page);
}
