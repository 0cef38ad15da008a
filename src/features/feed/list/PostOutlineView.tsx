import { run } from '#/core/operations/run';
import { useGuard } from '#/core/state/useGuard';
import { useTimeout } from '#/core/state/useTimeout';
import { fetchFeedPost } from '#/models/feed/operations';
import styles from './PostOutlineView.module.css';

/** As long as it takes to look at a post, rather than to pass it. */
const LOAD_DELAY_MS = 150;

/**
 * Stands for a post of which only the outline is left, and loads it once it is on the screen. The list
 * follows the post by itself; one that doesn't come is asked for again the next time.
 */
export function PostOutlineView({ postId }: { readonly postId: string }) {
  const guard = useGuard();
  useTimeout(
    () => void guard(() => run(fetchFeedPost, postId), { reportError: 'never' }),
    LOAD_DELAY_MS,
  );
  return <div className={styles.outline} />;
}
