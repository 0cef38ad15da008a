import { fileKindFromMimeType } from '#/core/format/attachments';
import { hasRichTextContent } from '#/core/rich-text/paragraphs';
import { plainText } from '#/core/rich-text/plainText';
import { useQuery } from '#/core/state/useQuery';
import type { PostDetailsEntity } from '#/models/feed/records';
import { getPoll } from '#/models/polls/operations';
import type { ProfileUserEntity } from '#/models/profile/records';
import { filterImages } from '#/shared/posts/cards/attachments/filterAttachments';
import { FileIcon } from '#/views/art/FileIcon';
import { formatDate } from '#/views/format/dates';
import { AvatarImageView } from '#/views/media/AvatarImageView';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { RichTextView } from '#/views/rich-text/RichTextView';
import { PictureHeading } from '../PictureHeading';
import styles from './ProfilePostCard.module.css';

interface ProfilePostCardProps {
  readonly post: PostDetailsEntity;
  readonly author: ProfileUserEntity;
  readonly onOpen: () => void;
}

/** A post in a profile. Clicking anywhere, even on a link, opens the page of the post. */
export function ProfilePostCard({ post, author, onOpen }: ProfilePostCardProps) {
  const name = author.fullName;
  return (
    // biome-ignore lint/a11y/useKeyWithClickEvents: the button inside does the same
    <article className={styles.card} data-pressable onClick={onOpen}>
      <button type="button" className={styles.heading}>
        <PictureHeading
          picture={<AvatarImageView url={author.profileImageDp} name={name} size={36} />}
          name={name}
          detail={formatDate(post.updatedAt, 'dd MMMM, yyyy')}
        />
      </button>
      {hasRichTextContent(post.message) && !isForward(post) ? (
        <RichTextView message={post.message} onLinkTap={onOpen} onMentionTap={onOpen} />
      ) : (
        <PostWithoutText post={post} />
      )}
    </article>
  );
}

/** A post without text: its first picture or file, its poll, or the title of its link. */
function PostWithoutText({ post }: Pick<ProfilePostCardProps, 'post'>) {
  const { attachments, thumbnail, pollId } = post;
  const [image] = filterImages(attachments);
  const [file] = attachments;
  if (image) return <NetworkImageView source={image.src} className={styles.image} />;
  if (file) {
    return (
      <p className={styles.file}>
        <FileIcon kind={fileKindFromMimeType(file.type)} size={40} />
        <bdi>{file.name}</bdi>
      </p>
    );
  }
  if (pollId) return <PollQuestion pollId={pollId} />;
  if (!thumbnail.title) return null;
  return (
    <>
      <p dir="auto">{thumbnail.title}</p>
      {thumbnail.description && (
        <p className={styles.description} dir="auto">
          {thumbnail.description}
        </p>
      )}
    </>
  );
}

/** Whether the post contains only the URL of a forwarded post, whose title says more. */
const isForward = ({ message, thumbnail }: PostDetailsEntity) =>
  thumbnail.title !== '' && plainText(message).trim() === thumbnail.url.trim();

function PollQuestion({ pollId }: { readonly pollId: string }) {
  const { value } = useQuery(getPoll, pollId);
  return value && <p dir="auto">{value.question}</p>;
}
