import { fileKindFromMimeType } from '#/core/format/attachments';
import { text } from '#/messages/text';
import { type AttachmentSearchEntity, DefaultAttachmentDatumEntity } from '#/models/search/records';
import { openPostById } from '#/shared/posts/actions/openPost';
import { FileIcon } from '#/views/art/FileIcon';
import { useClock } from '#/views/format/clock';
import { feedRelativeTimeText } from '#/views/format/relativeTime';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import type { Hit } from './findHits';
import { HighlightedHit } from './HighlightedHit';
import styles from './HitRow.module.css';

export function HitRow({ hit }: { readonly hit: Hit }) {
  const ageText = useClock(() => feedRelativeTimeText(hit.createdAt));
  const isFile = hit instanceof DefaultAttachmentDatumEntity;
  const [postLabel, commentLabel] = isFile
    ? (['attached_by', 'replied_attached_by'] as const)
    : (['posted_by', 'replied_by'] as const);
  const files = isFile ? hit.attachments : [];
  // Show the file with the matching name, which the backend marks with a `span`. It may not be the first
  // one.
  const file = files.find(({ name }) => name.includes('<span')) ?? files[0];
  return (
    <button
      type="button"
      className={styles.row}
      onClick={() => openPostById(hit.postId, hit.groupId)}
    >
      <span className={styles.origin}>
        <span className={styles.author}>
          {hit.createdByFirstName && (
            <>
              {text(hit.type === 'post' ? postLabel : commentLabel)}{' '}
              <bdi>{hit.createdByFirstName}</bdi>
            </>
          )}
        </span>
        <bdi>{ageText}</bdi>
      </span>
      {file && <FileHit file={file} />}
      {!isFile && <HighlightedHit html={hit.message} />}
    </button>
  );
}

function FileHit({ file: { name, type, src } }: { readonly file: AttachmentSearchEntity }) {
  const kind = fileKindFromMimeType(type);
  return (
    <span className={styles.file}>
      {kind === 'image' ? (
        <NetworkImageView source={src} width={40} height={40} className={styles.picture} />
      ) : (
        <FileIcon kind={kind} size={40} />
      )}
      <HighlightedHit html={name} />
    </span>
  );
}
