/*
 * Shows how many years a person has completed, for work anniversary posts.
 */
import type { PostDetailsEntity, TagsInfo } from '#/models/feed/records';
import { anniversaryYearsText } from './celebration';
import styles from './YearsBadge.module.css';

interface YearsBadgeProps {
  readonly post: PostDetailsEntity;
  readonly person: TagsInfo;
}

export function YearsBadge({ post, person }: YearsBadgeProps) {
  // This is an empty string for other posts and unknown years, and React then renders nothing.
  const years = anniversaryYearsText(post, person);
  return (
    years && (
      <span className={styles.badge}>
        <bdi>{years}</bdi>
      </span>
    )
  );
}
