import { camera } from '#/core/device';
import { drafts } from '#/core/outbox/unsentData';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { restoredPhoto } from '#/shared/compose/files/restoredPhoto';
import { openPostById } from '#/shared/posts/actions/openPost';

let stopListening = () => {};

/** Opens what was being written when the phone ended the app to take a photo for it. */
export function restorePhotos(): void {
  stopListening();
  stopListening = camera().onRestoredPhoto((path) => {
    const place = drafts().keyContaining('"isTakingPhoto":true');
    if (!place) return;
    restoredPhoto.set(path);
    // An edit, or a comment, waits at its post.
    const [, postId] = /^(?:post|comment on|comment) (\S+)/.exec(place) ?? [];
    if (postId) openPostById(postId, '');
    else void appNavigator().push(AppRouteInfo.createPost({ fromScreen: 'from_feed' }));
  });
}
