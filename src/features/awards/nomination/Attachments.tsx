/*
 * Lists files as buttons with an icon and a name. The MIME type decides both the icon and what a
 * press does: a picture opens in a viewer that can page through all pictures of the list, and any
 * other file goes to `openDocument`.
 */
import { fileKindFromMimeType } from '#/core/format/attachments';
import type { Attachment } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { openDocument } from '#/shared/media/openDocument';
import { FileIcon } from '#/views/art/FileIcon';
import styles from './Attachments.module.css';

const isPicture = ({ type }: Attachment) => type.includes('image/');

/**
 * Lists the files of a nomination. Pictures open in the app, and other files in an external app.
 */
export function Attachments({ attachments }: { readonly attachments: readonly Attachment[] }) {
  // Keeps the order and the objects of `attachments`, which the lookup by `indexOf` relies on.
  const pictures = attachments.filter(isPicture);
  const openAttachment = (attachment: Attachment) => {
    if (!isPicture(attachment)) return openDocument(attachment);
    const item = pictures.map(({ src }) => src);
    // The index counts pictures, not attachments. In a list of photo, PDF and scan, the scan has
    // index 1.
    const page = AppRouteInfo.imageListScreen({ item, index: pictures.indexOf(attachment) });
    return appNavigator().push(page);
  };
  return (
    <ul className={styles.attachments}>
      {attachments.map((attachment) => (
        <li key={attachment.src}>
          <button
            type="button"
            className={styles.attachment}
            onClick={() => openAttachment(attachment)}
          >
            <FileIcon
              kind={isPicture(attachment) ? 'image' : fileKindFromMimeType(attachment.type)}
              size={28}
            />
            <FileName name={attachment.name} />
          </button>
        </li>
      ))}
    </ul>
  );
}

/** Long names can wrap before their extension. */
function FileName({ name }: { readonly name: string }) {
  // `report.final.pdf` gives `report.final` and `.pdf`. Without a match, as for `README` or
  // `.env`, the stem is the whole name and the ending stays `undefined`, which renders nothing.
  const [, stem = name, ending] = /^(.+)(\.\w+)$/.exec(name) ?? [];
  return (
    <bdi className={styles.name}>
      {stem}
      <wbr />
      {ending}
    </bdi>
  );
}
