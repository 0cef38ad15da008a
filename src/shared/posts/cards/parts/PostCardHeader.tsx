/*
 * Fills the card header for ordinary posts and recognitions. An ordinary post shows its creator's
 * photo and name, while a recognition shows a ribbon and a title about its recipients and sender.
 * The age and group follow in both cases.
 */
import { ribbon } from 'ionicons/icons';
import type { PostDetailsEntity } from '#/models/feed/records';
import { profileOpener } from '#/shared/people/openProfile';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import type { PostCardProps } from '../callbacks';
import { CardHeader, CardIcon } from './CardHeader';
import styles from './PostCardHeader.module.css';
import { RecognitionTitle } from './RecognitionTitle';
import { TimeAndGroup } from './TimeAndGroup';

export function PostCardHeader({ post, callbacks }: Pick<PostCardProps, 'post' | 'callbacks'>) {
  // Decides both the picture and the title, so that an icon never appears beside an author's name.
  const isRecognition = post.postType === 'awards' || post.postType === 'appreciate';
  return (
    <CardHeader
      post={post}
      callbacks={callbacks}
      picture={isRecognition ? <CardIcon icon={ribbon} /> : <AuthorPhoto post={post} />}
    >
      {isRecognition ? <RecognitionTitle post={post} /> : <Author post={post} />}
      <TimeAndGroup post={post} callbacks={callbacks} />
    </CardHeader>
  );
}

function AuthorPhoto({ post: { creator } }: { readonly post: PostDetailsEntity }) {
  const { avatar, name } = creator;
  return <AvatarImageView url={avatar} name={name} size={40} onPress={profileOpener(creator)} />;
}

function Author({ post: { creator } }: { readonly post: PostDetailsEntity }) {
  // There may be no opener for this creator. The name is then plain text instead of a button.
  const openAuthor = profileOpener(creator);
  // Without a name the heading is left out, but the photo is still rendered.
  if (!creator.name) return null;
  const name = <bdi>{creator.name.trim()}</bdi>;
  return (
    <h2 className={styles.name}>
      {openAuthor ? (
        <button type="button" className={styles.author} onClick={openAuthor}>
          {name}
        </button>
      ) : (
        name
      )}
    </h2>
  );
}
