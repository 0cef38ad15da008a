import { inPath, joinAddress } from '#/core/addresses/address';
import { carryOut } from '#/core/changes/carryOut';
import type { Done } from '#/core/changes/change';
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { copyText } from '#/navigation/copyText';
import { firstWordsOf, postDeletion } from '../changes';
import { isConnected } from '../linkedin/isConnected';
import { confirmDeletion } from '../options/confirmDeletion';
import type { ActingPlace } from './postPlace';

/** What can be done with a post wherever it shows. Those who show it learn of it by themselves. */

export async function askToDelete(
  { postId, message: body }: PostDetailsEntity,
  { guard, closePage }: ActingPlace,
): Promise<void> {
  if (!(await confirmDeletion('delete_post', 'do_you_want_delete_post'))) return;
  const given = { postId, words: firstWordsOf(body) };
  const done = ({ message }: Done) => {
    closePage?.();
    appNavigator().showToast(closePage ? message : text('post_deleted'));
  };
  await guard(() => carryOut(postDeletion, given, { done }), { showLoading: true });
}

/** The website knows every post below the company's own group. */
export async function copyLink({ postId }: PostDetailsEntity): Promise<void> {
  const path = `/home/${inPath(preferences().get('groupID'))}/post/${inPath(postId)}`;
  await copyText(joinAddress(session().baseUrl, path).href, text('link_copied'));
}

/** Without a connected account the user connects one first. */
export async function shareOnLinkedin(item: PostDetailsEntity, place: ActingPlace): Promise<void> {
  const goOn = async () => {
    const { shareOnLinkedinScreen, shareOnLinkedinWebScreen } = AppRouteInfo;
    const open = (await isConnected()) ? shareOnLinkedinScreen : shareOnLinkedinWebScreen;
    void appNavigator().push(open({ item }));
  };
  await place.guard(goOn, { showLoading: true });
}
