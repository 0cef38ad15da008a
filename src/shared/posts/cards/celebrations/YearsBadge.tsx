import type { PostDetailsEntity, TagsInfo } from '#/models/feed/records';
import { anniversaryYearsText } from './celebration';
import styles from './YearsBadge.module.css';

interface YearsBadgeProps {
  readonly post: PostDetailsEntity;
  readonly person: TagsInfo;
}

/** A colleague's years with the company, over the corner of their photo. */
export function YearsBadge({ post, person }: YearsBadgeProps) {
  const years = anniversaryYearsText(post, person);
  return (
    years && (
      <span className={styles.badge}>
        <bdi>{years}</bdi>
      </span>
    )
  );
}
