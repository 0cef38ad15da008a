/*
 * Registers on a bloc the handlers for what users do with a single post: delete, report, copy its
 * link, share it and play its video. Each handler calls the service or the device first and
 * changes the bloc or the screen afterwards, so a call that throws leaves the shown posts as they
 * were. Most of them run inside the bloc's runGuarded.
 */
import { joinAddress } from '#/core/addresses/address';
import { clipboard } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { run } from '#/core/operations/run';
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { text } from '#/messages/text';
import { fetchLinkedinAuthStatus } from '#/models/account/operations';
import { deletePost, reportAbuse } from '#/models/feed/operations';
import { fetchSignedVideoUrl } from '#/models/media/operations';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { showRefusal } from '#/navigation/failureDisplay';
import { clapHandler } from './clapHandler';
import type { FeedBloc } from './feedBloc';
import {
  FeedFetchSignedUrlEvent,
  FeedGetDeletePost,
  FeedPostLinkedAuthentication,
  FeedPostReportAbuse,
  FeedSheetCopyLink,
  PostDeleted,
} from './feedEvents';

/** What can be done with a post wherever it shows. */
export function postHandlers(bloc: FeedBloc): void {
  clapHandler(bloc);
  bloc.on(FeedGetDeletePost, (event) => bloc.runGuarded(() => remove(bloc, event)));
  bloc.on(FeedPostReportAbuse, (event) => bloc.runGuarded(() => report(bloc, event)));
  // Needs no runGuarded for a refused clipboard, since copyLink catches that itself.
  bloc.on(FeedSheetCopyLink, copyLink);
  bloc.on(FeedPostLinkedAuthentication, (event) => bloc.runGuarded(() => shareOnLinkedin(event)));
  bloc.on(FeedFetchSignedUrlEvent, (event) => bloc.runGuarded(() => playVideo(event)));
}

/**
 * The order matters: the post leaves the list only after the service has answered, and PostDeleted
 * is announced once the list no longer holds it.
 */
async function remove(bloc: FeedBloc, { postId }: FeedGetDeletePost): Promise<void> {
  const { message } = await run(deletePost, postId);
  bloc.posts.remove(postId);
  bloc.announce(new PostDeleted({ postId, message }));
}

async function report(bloc: FeedBloc, { postId, message }: FeedPostReportAbuse): Promise<void> {
  const answer = await run(reportAbuse, { postId, message });
  // Once isReported is true, mayReport returns false, so the post can't be reported a second time
  // from the menu.
  bloc.changePost(postId, (post) => post.copyWith({ isReported: true }));
  appNavigator().showToast(answer.message);
}

/** The website knows every post below the company's own group. */
async function copyLink({ postId }: FeedSheetCopyLink): Promise<void> {
  // The group comes from the preferences and not from the post: with groupID g1 and postId p7 the
  // path is /home/g1/post/p7.
  const path = `/home/${preferences().get('groupID')}/post/${postId}`;
  try {
    await clipboard().write(joinAddress(session().baseUrl, path).href);
  } catch (error) {
    // Browsers allow it to safe addresses only, and may ask the user first.
    AppLogger.error('The link could not be copied', { error });
    // Returning here keeps the message about a copied link from showing after a failure.
    return showRefusal('');
  }
  appNavigator().showToast(text('link_copied'));
}

/** Who has not connected an account yet does so first. */
async function shareOnLinkedin({ postItem: item }: FeedPostLinkedAuthentication): Promise<void> {
  // The comparison is strict: just the number 1 leads to shareOnLinkedinScreen, any other value to
  // the web screen. Both get the same post.
  const { success } = await run(fetchLinkedinAuthStatus);
  const { shareOnLinkedinScreen, shareOnLinkedinWebScreen } = AppRouteInfo;
  void appNavigator().push(
    success === 1 ? shareOnLinkedinScreen({ item }) : shareOnLinkedinWebScreen({ item }),
  );
}

async function playVideo({ url }: FeedFetchSignedUrlEvent): Promise<void> {
  const videoUrl = await run(fetchSignedVideoUrl, url);
  // Without a signed address the player is never opened.
  if (!videoUrl) return showRefusal('Failed to fetch video data !!');
  void appNavigator().push(AppRouteInfo.videoPlayerPage({ videoUrl, dataSource: 'network' }));
}
