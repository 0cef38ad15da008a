import type { GroupDetailsEntity } from '#/models/groups/records';
import { JoinGroupButton } from '#/shared/groups/JoinGroupButton';
import { usePostActions } from '#/shared/posts/actions/usePostActions';
import { SingleGroupContext } from '#/shared/posts/cards/singleGroupContext';
import { ClosedGroupView } from './ClosedGroupView';
import { EmptyGroupCard } from './EmptyGroupCard';
import styles from './GroupPosts.module.css';
import { PostListView } from './PostListView';
import type { PostList } from './usePosts';

interface GroupPostsProps {
  /** The visible group. `undefined` while it is loading, which doesn't delay the company's feed. */
  readonly group: GroupDetailsEntity | undefined;
  readonly posts: PostList;
  /** Whether the posts come from the whole company, not only from `group`. */
  readonly hasSeveralGroups?: boolean;
  readonly onGroupSelected?: (groupId: string) => void;
}

/** Lists posts. If only members can read them, it explains how to join the group. */
export function GroupPosts({
  group,
  posts,
  hasSeveralGroups = false,
  onGroupSelected,
}: GroupPostsProps) {
  const callbacks = usePostActions({ group, hasSeveralGroups, onOpenGroup: onGroupSelected });
  if (group && isHidden(group)) return <ClosedGroupView group={group} />;
  return (
    <>
      <SingleGroupContext value={!hasSeveralGroups}>
        <PostListView
          posts={posts}
          callbacks={callbacks}
          empty={group && <EmptyGroupCard group={group} />}
        />
      </SingleGroupContext>
      {group && !group.isMember && (
        <div className={styles.join}>
          <JoinGroupButton group={group} className={styles.joinButton} />
        </div>
      )}
    </>
  );
}

const isHidden = ({ feedVisible, isMember, groupType }: GroupDetailsEntity) =>
  feedVisible === 0 && !isMember && groupType === 'closed';
