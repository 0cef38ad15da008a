import { drafts } from '#/core/changes/home';
import { camera } from '#/core/device';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { latePhoto } from '#/shared/compose/files/latePhoto';
import { openPostById } from '#/shared/posts/actions/openPost';

let stopListening = () => {};

/** Opens what was being written when the phone ended the app to take a photo for it. */
export function followLatePhotos(): void {
  stopListening();
  stopListening = camera().onLatePhoto((path) => {
    const place = drafts().placeOf('"isTakingPhoto":true');
    if (!place) return;
    latePhoto.set(path);
    // An edit, or a comment, waits at its post.
    const [, postId] = /^(?:post|comment on|comment) (\S+)/.exec(place) ?? [];
    if (postId) openPostById(postId, '');
    else void appNavigator().push(AppRouteInfo.createPost({ fromScreen: 'from_feed' }));
  });
}
