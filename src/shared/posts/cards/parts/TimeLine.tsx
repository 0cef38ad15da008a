/*
 * Joins the age of a post and the name of its group into one line. A context tells whether the
 * reader is already within a group, where the name would add nothing.
 */
import { text } from '#/messages/text';
import { relativeTimeText } from '#/views/format/ages';
import { useClock } from '#/views/format/clock';
import type { PostCardProps } from '../callbacks';
import { useIsWithinGroup } from '../withinGroup';
import styles from './TimeLine.module.css';

/** When the post was written and, where the posts of all groups mix, in which one. */
export function TimeLine({ post, callbacks }: Pick<PostCardProps, 'post' | 'callbacks'>) {
  const showsGroup = !useIsWithinGroup();
  // The last update takes precedence over the creation time, so the age can be shorter than the
  // post has existed.
  const age = useClock(() => relativeTimeText(post.updatedAt || post.createdAt));
  const { groupName } = post.groupDetails;
  // If the age is empty, the group name stands alone without a preposition.
  return (
    <p className={styles.time}>
      <bdi>{age}</bdi>
      {showsGroup && groupName && (
        <>
          {age && <span className={styles.on}>{text('time_ago_on')}</span>}
          <GroupName groupId={post.groupId} name={groupName} onOpen={callbacks.onOpenGroup} />
        </>
      )}
    </p>
  );
}

interface GroupNameProps {
  readonly groupId: string;
  readonly name: string;
  readonly onOpen: PostCardProps['callbacks']['onOpenGroup'];
}

function GroupName({ groupId, name, onOpen }: GroupNameProps) {
  const shown = <bdi className={styles.name}>{name}</bdi>;
  // The callback is optional. Without it, the same name appears as plain text.
  if (!onOpen) return <span className={styles.group}>{shown}</span>;
  return (
    <button type="button" className={styles.group} onClick={() => onOpen(groupId)}>
      {shown}
    </button>
  );
}
