import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { Icon } from '#/views/art/Icon';
import { SheetOptionRow } from '#/views/small/SheetOptionRow';
import { type PostOption, type PostPage, postOptions } from './postOptions';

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
  const sheet = AppPopupInfo.commonBottomDetailsSheet({
    title: text(kind === 'share' ? 'share' : 'more_options'),
    isTopBarShowing: true,
    childWidget: <PostOptions offered={offered} />,
  });
  const chosen = await appNavigator().showBottomSheet<PostOption>(sheet);
  await chosen?.choose(post, page);
}

function PostOptions({ offered }: { readonly offered: readonly PostOption[] }) {
  return offered.map((option) => (
    <SheetOptionRow
      key={option.label}
      icon={<Icon icon={option.icon} />}
      label={text(option.label)}
      onPress={() => appNavigator().pop(option)}
      showDivider
    />
  ));
}
