import { openBrowserUrl } from '#/core/addresses/openBrowserUrl';
import { fileKindOf } from '#/core/format/attachments';
import type { Attachment } from '#/models/feed/records';
import { appNavigator } from '#/navigation/appNavigator';
import { FileIcon } from '#/views/art/FileIcon';
import { openFile } from '#/views/media/downloadFile';
import { needsSession } from '#/views/media/pictures';
import styles from './DocumentTile.module.css';

/** A file to open. */
export function DocumentTile({ document }: { readonly document: Attachment }) {
  return (
    <button type="button" className={styles.tile} onClick={() => open(document)}>
      <FileIcon kind={fileKindOf(document.type)} size={56} />
      <bdi className={styles.name}>{document.name}</bdi>
    </button>
  );
}

/** A browser has no session of ours, so the company's own files are fetched for the device's viewer. */
function open({ src, name }: Attachment): Promise<unknown> {
  if (!needsSession(src)) return openBrowserUrl(src);
  return openFile(src, name, (message) => appNavigator().showToast(message));
}
