import { run } from '#/core/operations/run';
import { useGuard } from '#/core/state/useGuard';
import { useTimeout } from '#/core/state/useTimeout';
import { fetchFeedPost } from '#/models/feed/operations';
import styles from './PostOutlineView.module.css';

/** The delay before a post is loaded, so that posts which the user scrolls past are skipped. */
const LOAD_DELAY_MS = 150;

/**
 * The placeholder of a post that was removed from a long list to save memory. It loads the post, which then
 * replaces it. If that fails, it retries when it is mounted again.
 */
export function PostOutlineView({ postId }: { readonly postId: string }) {
  const guard = useGuard();
  useTimeout(
    () => void guard(() => run(fetchFeedPost, postId), { reportError: 'never' }),
    LOAD_DELAY_MS,
  );
  return <div className={styles.outline} />;
}
