import { runSubmission } from '#/core/outbox/runSubmission';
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

/** What can be done with a post wherever it shows. Those who show it learn of it by themselves. */

export async function askToDelete(
  { postId, message: body }: PostDetailsEntity,
  { guard, closePage }: PostActionContext,
): Promise<void> {
  if (!(await confirmDeletion('delete_post', 'do_you_want_delete_post'))) return;
  const input = { postId, excerpt: messageExcerpt(body) };
  const onSuccess = ({ message }: SubmissionResult) => {
    closePage?.();
    appNavigator().showToast(closePage ? message : text('post_deleted'));
  };
  await guard(() => runSubmission(postDeletion, input, { onSuccess }), { showLoading: true });
}

/** The website knows every post below the company's own group. */
export async function copyLink({ postId }: PostDetailsEntity): Promise<void> {
  const path = `/home/${encodePathSegment(preferences().get('groupID'))}/post/${encodePathSegment(postId)}`;
  await copyText(joinUrl(session().baseUrl, path).href, text('link_copied'));
}

/** Without a connected account the user connects one first. */
export async function shareOnLinkedin(
  item: PostDetailsEntity,
  context: PostActionContext,
): Promise<void> {
  const goOn = async () => {
    const { shareOnLinkedinScreen, shareOnLinkedinWebScreen } = AppRouteInfo;
    const open = (await isConnected()) ? shareOnLinkedinScreen : shareOnLinkedinWebScreen;
    void appNavigator().push(open({ item }));
  };
  await context.guard(goOn, { showLoading: true });
}
