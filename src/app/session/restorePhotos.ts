import { camera } from '#/core/device';
import { drafts } from '#/core/outbox/unsentData';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { restoredPhoto } from '#/shared/compose/files/restoredPhoto';
import { openPostById } from '#/shared/posts/actions/openPost';

let stopListening = () => {};

/** Restores the draft and its photo if the phone killed the app while its camera was open. */
export function restorePhotos(): void {
  stopListening();
  stopListening = camera().onRestoredPhoto((path) => {
    const draftKey = drafts().keyContaining('"isTakingPhoto":true');
    if (!draftKey) return;
    restoredPhoto.set(path);
    // Edits and comments open with their post.
    const [, postId] = /^(?:post|comment on|comment) (\S+)/.exec(draftKey) ?? [];
    if (postId) openPostById(postId, '');
    else void appNavigator().push(AppRouteInfo.createPost({ fromScreen: 'from_feed' }));
  });
}
