/*
 * Builds the small line under a card's title from the post's age and, if wanted, its group.
 */
import { text } from '#/messages/text';
import { useClock } from '#/views/format/clock';
import { relativeTimeText } from '#/views/format/relativeTime';
import type { PostCardProps } from '../callbacks';
import { useIsSingleGroup } from '../singleGroupContext';
import styles from './TimeAndGroup.module.css';

/** Shows the age of a post. In a feed with several groups, it also shows the group. */
export function TimeAndGroup({ post, callbacks }: Pick<PostCardProps, 'post' | 'callbacks'>) {
  const showsGroup = !useIsSingleGroup();
  // An updated post shows the age of its update, and `createdAt` is used if `updatedAt` is empty.
  // The text is passed as a function so that the clock can compute it again.
  const ageText = useClock(() => relativeTimeText(post.updatedAt || post.createdAt));
  const { groupName } = post.groupDetails;
  // The preposition stands between two texts, so it needs both an age and a group name.
  return (
    <p className={styles.time}>
      <bdi>{ageText}</bdi>
      {showsGroup && groupName && (
        <>
          {ageText && <span className={styles.preposition}>{text('time_ago_on')}</span>}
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
  const nameElement = <bdi className={styles.name}>{name}</bdi>;
  // Without a callback the group can't be opened, so its name isn't a button.
  if (!onOpen) return <span className={styles.group}>{nameElement}</span>;
  return (
    <button type="button" className={styles.group} onClick={() => onOpen(groupId)}>
      {nameElement}
    </button>
  );
}
