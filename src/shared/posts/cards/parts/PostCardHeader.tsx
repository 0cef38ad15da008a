import { ellipsisVertical, ribbon } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { PostDetailsEntity } from '#/models/feed/records';
import { profileOf } from '#/shared/people/profile';
import { Icon } from '#/views/art/Icon';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import type { PostCardProps } from '../callbacks';
import styles from './PostCardHeader.module.css';
import { RecognitionTitle } from './RecognitionTitle';
import { TimeLine } from './TimeLine';

/** Who wrote the post or whom it recognises, when and in which group, and the way to its options. */
export function PostCardHeader({ post, callbacks }: Pick<PostCardProps, 'post' | 'callbacks'>) {
  const isRecognition = post.postType === 'awards' || post.postType === 'appreciate';
  return (
    <header className={styles.header}>
      {isRecognition ? <RecognitionSign /> : <AuthorPhoto post={post} />}
      <div className={styles.about}>
        {isRecognition ? <RecognitionTitle post={post} /> : <Author post={post} />}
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
