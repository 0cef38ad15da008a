import { ellipsisVertical, ribbon } from 'ionicons/icons';
import { usePreference } from '#/core/preferences/usePreference';
import { text } from '#/messages/text';
import type { CreatorInfo, PostDetailsEntity } from '#/models/feed/records';
import { Icon } from '#/views/art/Icon';
import { relativeTimeText } from '#/views/format/ages';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { showPostSender, showProfile, showTaggedUsers } from '../../people/peopleSheets';
import type { PostCardProps } from '../callbacks';
import styles from './PostCardHeader.module.css';
import { recipientsTitle } from './recipientsTitle';

type HeaderProps = Pick<PostCardProps, 'post' | 'callbacks'>;

/** Who wrote the post or whom it recognises, when and in which group, and the way to its options. */
export function PostCardHeader({ post, callbacks }: HeaderProps) {
  const isRecognition = post.postType === 'awards' || post.postType === 'appreciate';
  return (
    <header className={styles.header}>
      {isRecognition ? <RecognitionSign /> : <AuthorPhoto post={post} />}
      <div className={styles.about}>
        {isRecognition ? <Recognition post={post} /> : <Author post={post} />}
        <TimeLine post={post} callbacks={callbacks} />
      </div>
      <button
        type="button"
        className={styles.options}
        aria-label={text('more_options')}
        onClick={() => callbacks.onOpenOptions(post, 'more')}
      >
        <Icon icon={ellipsisVertical} />
      </button>
    </header>
  );
}

function RecognitionSign() {
  return (
    <span className={styles.sign}>
      <Icon icon={ribbon} />
    </span>
  );
}

function Recognition({ post }: { readonly post: PostDetailsEntity }) {
  const { sender, tags, additionalFeedData } = post;
  const recipients = recipientsTitle(tags);
  const senderName = sender.employeeFirstName || sender.name;
  const isSenderShown = senderName !== '' && !additionalFeedData.hideNominator;
  const link = text(isSenderShown ? 'recognized_by' : 'recognized');
  const said = <span className={styles.link}>{recipients ? link : link.trimStart()}</span>;
  return (
    <p className={styles.title}>
      {recipients && (
        <button
          type="button"
          className={isSenderShown ? styles.recipients : styles.name}
          onClick={() => showTaggedUsers(post)}
        >
          {recipients}
        </button>
      )}
      {isSenderShown ? (
        <button type="button" className={styles.sender} onClick={() => showPostSender(post)}>
          {said}
          <bdi className={styles.name}>{senderName}</bdi>
        </button>
      ) : (
        said
      )}
    </p>
  );
}

function AuthorPhoto({ post: { creator } }: { readonly post: PostDetailsEntity }) {
  const { avatar, name } = creator;
  return <AvatarImageView address={avatar} name={name} size={36} onPress={profileOf(creator)} />;
}

function Author({ post: { creator } }: { readonly post: PostDetailsEntity }) {
  const name = <bdi className={styles.name}>{creator.name.trim()}</bdi>;
  const open = profileOf(creator);
  if (!open) return name;
  return (
    <button type="button" className={styles.author} onClick={open}>
      {name}
    </button>
  );
}

/** Where the company itself has written, or somebody unknown, there is nobody to look up. */
function profileOf({ email, userId }: CreatorInfo) {
  return userId && !email.startsWith('em@') ? () => showProfile(userId) : undefined;
}

function TimeLine({ post, callbacks }: HeaderProps) {
  const showsGroup = usePreference('is_home_tab_selected');
  const age = relativeTimeText(post.updatedAt || post.createdAt);
  const { groupName } = post.groupDetails;
  return (
    <p className={styles.time}>
      <bdi>{age}</bdi>
      {showsGroup && groupName && (
        <>
          {age && text('time_ago_on')}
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
  if (!onOpen) return <bdi className={styles.groupName}>{name}</bdi>;
  return (
    <button type="button" className={styles.group} onClick={() => onOpen(groupId)}>
      <bdi className={styles.groupName}>{name}</bdi>
    </button>
  );
}
