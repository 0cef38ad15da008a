import { fileKindFromMimeType } from '#/core/format/attachments';
import type { Attachment } from '#/models/feed/records';
import { openDocument } from '#/shared/media/openDocument';
import { FileIcon } from '#/views/art/FileIcon';
import styles from './DocumentTile.module.css';

/** Opens a file. Long names are truncated, but their extension stays visible. */
export function DocumentTile({ document }: { readonly document: Attachment }) {
  const { name, type } = document;
  const [extension = ''] = /\.[^.]{1,10}$/u.exec(name) ?? [];
  return (
    <button
      type="button"
      className={styles.tile}
      aria-label={name}
      onClick={() => openDocument(document)}
    >
      <FileIcon kind={fileKindFromMimeType(type)} size={56} />
      <span className={styles.name} dir="ltr">
        <bdi className={styles.baseName}>{name.slice(0, name.length - extension.length)}</bdi>
        {extension}
      </span>
    </button>
  );
}
