/*
 * Renders one attached file as a list item: a picture for an image, otherwise an icon with the
 * file name. The tile keeps no state of its own, so the upload progress and the offer to retry
 * follow directly from the props. Both overlays share one ref callback, which scrolls them into
 * view when they appear.
 */
import { refresh, videocamOutline } from 'ionicons/icons';
import { fileKindFromMimeType } from '#/core/format/attachments';
import { text } from '#/messages/text';
import { FileIcon } from '#/views/art/FileIcon';
import { Icon } from '#/views/art/Icon';
import { Spinner } from '#/views/loading/Spinner';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import { RemoveButton } from '../RemoveButton';
import styles from './FileTile.module.css';

interface FileTileProps {
  readonly name: string;
  readonly mediaType: string;
  readonly source: string;
  /**
   * Checked independently of `onRetry`: if both are set, the spinner and the retry button are both
   * rendered.
   */
  readonly isUploading?: boolean;
  /** Set if the upload has failed. */
  readonly onRetry?: () => void;
  readonly onRemove: () => void;
}

export function FileTile(props: FileTileProps) {
  const { name, source, isUploading, onRetry } = props;
  // Selects one of three previews; `source` is used for images alone.
  const kind = fileKindFromMimeType(props.mediaType);
  return (
    <li className={styles.tile}>
      {kind === 'image' ? (
        <NetworkImageView className={styles.picture} source={source} alt={name} />
      ) : (
        <span className={styles.document}>
          {kind === 'video' ? (
            <Icon className={styles.videoIcon} icon={videocamOutline} />
          ) : (
            <FileIcon kind={kind} size={40} />
          )}
          <span className={styles.name} dir="auto">
            {name}
          </span>
        </span>
      )}
      {isUploading && (
        <span
          ref={scrollIntoView}
          className={styles.overlay}
          role="status"
          aria-label={text('please_wait')}
        >
          <Spinner />
        </span>
      )}
      {onRetry && (
        <button
          ref={scrollIntoView}
          type="button"
          className={styles.overlay}
          aria-label={text('failed_please_retry')}
          onClick={onRetry}
        >
          <Icon icon={refresh} />
        </button>
      )}
      <RemoveButton label={`${text('delete')} ${name}`} onRemove={props.onRemove} />
    </li>
  );
}

/**
 * Makes files visible that are uploading or have failed, because the message can't be sent until they are
 * ready.
 */
function scrollIntoView(tile: HTMLElement | null): void {
  // React passes the overlay element when it appears and null when it goes. Because this function
  // keeps its identity between renders, a rerender doesn't scroll again.
  tile?.scrollIntoView({ block: 'nearest', inline: 'nearest' });
}
