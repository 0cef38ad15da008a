import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { chooseOption } from '#/navigation/chooseOption';
import type { ActingPlace } from '../actions/postPlace';
import { postOptions } from './postOptions';

/**
 * Offers what the user may do with a post, or how it can be shared, and does what is chosen. Who may
 * do nothing with a post can still share it.
 */
export async function openPostOptions(
  post: PostDetailsEntity,
  kind: keyof typeof postOptions,
  place: ActingPlace,
): Promise<void> {
  const offered = postOptions[kind].filter(({ isOffered }) => isOffered?.(post, place) ?? true);
  if (offered.length === 0) return openPostOptions(post, 'share', place);
  const title = text(kind === 'share' ? 'share' : 'more_options');
  const chosen = await chooseOption(offered, title);
  await chosen?.choose(post, place);
}
