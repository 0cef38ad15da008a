import { fileKindOf } from '#/core/format/attachments';
import type { Attachment } from '#/models/feed/records';
import { openDocument } from '#/shared/media/openDocument';
import { FileIcon } from '#/views/art/FileIcon';
import styles from './DocumentTile.module.css';

/** A file to open. */
export function DocumentTile({ document }: { readonly document: Attachment }) {
  return (
    <button type="button" className={styles.tile} onClick={() => openDocument(document)}>
      <FileIcon kind={fileKindOf(document.type)} size={56} />
      <bdi className={styles.name}>{document.name}</bdi>
    </button>
  );
}
