import { ribbon } from 'ionicons/icons';
import type { PostDetailsEntity } from '#/models/feed/records';
import { profileOf } from '#/shared/people/profile';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import type { PostCardProps } from '../callbacks';
import { CardHeader, CardSign } from './CardHeader';
import styles from './PostCardHeader.module.css';
import { RecognitionTitle } from './RecognitionTitle';
import { TimeLine } from './TimeLine';

/** Who wrote the post or whom it recognises, when and in which group, and the way to its options. */
export function PostCardHeader({ post, callbacks }: Pick<PostCardProps, 'post' | 'callbacks'>) {
  const isRecognition = post.postType === 'awards' || post.postType === 'appreciate';
  return (
    <CardHeader
      post={post}
      callbacks={callbacks}
      picture={isRecognition ? <CardSign icon={ribbon} /> : <AuthorPhoto post={post} />}
    >
      {isRecognition ? <RecognitionTitle post={post} /> : <Author post={post} />}
      <TimeLine post={post} callbacks={callbacks} />
    </CardHeader>
  );
}

function AuthorPhoto({ post: { creator } }: { readonly post: PostDetailsEntity }) {
  const { avatar, name } = creator;
  return <AvatarImageView address={avatar} name={name} size={40} onPress={profileOf(creator)} />;
}

function Author({ post: { creator } }: { readonly post: PostDetailsEntity }) {
  const open = profileOf(creator);
  if (!creator.name) return null;
  const name = <bdi>{creator.name.trim()}</bdi>;
  return (
    <h2 className={styles.name}>
      {open ? (
        <button type="button" className={styles.author} onClick={open}>
          {name}
        </button>
      ) : (
        name
      )}
    </h2>
  );
}
