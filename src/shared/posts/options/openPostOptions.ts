import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { chooseOption } from '#/navigation/chooseOption';
import type { PostActionContext } from '../actions/postContext';
import { postOptions } from './postOptions';

/**
 * Lets the user choose an action for a post, or a way to share it, and runs it. If no action is available,
 * it shows the ways to share.
 */
export async function openPostOptions(
  post: PostDetailsEntity,
  kind: keyof typeof postOptions,
  context: PostActionContext,
): Promise<void> {
  const availableOptions = postOptions[kind].filter(
    ({ isAvailable }) => isAvailable?.(post, context) ?? true,
  );
  if (availableOptions.length === 0) return openPostOptions(post, 'share', context);
  const title = text(kind === 'share' ? 'share' : 'more_options');
  const selectedOption = await chooseOption(availableOptions, title);
  await selectedOption?.onSelect(post, context);
}
