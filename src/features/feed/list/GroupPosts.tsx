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
  /** Absent until it is known: the posts of the whole company don't wait for it. */
  readonly group: GroupDetailsEntity | undefined;
  readonly posts: PostList;
  /** They are the posts of the whole company, instead of those of this group. */
  readonly hasSeveralGroups?: boolean;
  /** The user wants to see the group that a post comes from. */
  readonly onGroupSelected?: (groupId: string) => void;
}

/** The posts of a group, and what is said instead to those who may not read them. */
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
