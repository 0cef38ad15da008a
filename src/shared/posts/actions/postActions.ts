import { submitWithGuard } from '#/core/outbox/runSubmission';
import type { SubmissionResult } from '#/core/outbox/submission';
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { encodePathSegment, joinUrl } from '#/core/urls/url';
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { copyText } from '#/navigation/copyText';
import { isConnected } from '../linkedin/isConnected';
import { confirmDeletion } from '../options/confirmDeletion';
import { messageExcerpt, postDeletion } from '../submissions';
import type { PostActionContext } from './postContext';

/** Deletes a post if the user confirms. All views that show it are updated. */

export async function askToDelete(
  { postId, message: body }: PostDetailsEntity,
  { guard, closePage }: PostActionContext,
): Promise<void> {
  if (!(await confirmDeletion('delete_post', 'do_you_want_delete_post'))) return;
  const input = { postId, words: messageExcerpt(body) };
  const onSuccess = ({ message }: SubmissionResult) => {
    closePage?.();
    appNavigator().showToast(closePage ? message : text('post_deleted'));
  };
  await submitWithGuard(guard, postDeletion, input, onSuccess);
}

/** On the website, all posts have a URL below the main group of the company. */
export async function copyLink({ postId }: PostDetailsEntity): Promise<void> {
  const path = `/home/${encodePathSegment(preferences().get('groupID'))}/post/${encodePathSegment(postId)}`;
  await copyText(joinUrl(session().baseUrl, path).href, text('link_copied'));
}

/** Opens the page for sharing, or first the one that connects a LinkedIn account. */
export async function shareOnLinkedin(
  item: PostDetailsEntity,
  context: PostActionContext,
): Promise<void> {
  const openSharePage = async () => {
    const { shareOnLinkedinScreen, shareOnLinkedinWebScreen } = AppRouteInfo;
    const sharePage = (await isConnected()) ? shareOnLinkedinScreen : shareOnLinkedinWebScreen;
    void appNavigator().push(sharePage({ item }));
  };
  await context.guard(openSharePage, { showLoading: true });
}
