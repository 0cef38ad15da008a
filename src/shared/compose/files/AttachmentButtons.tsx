import { attach, cameraOutline, imageOutline, videocamOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { EventMediaType } from '#/models/enumerations';
import { IconButton } from '#/views/small/IconButton';
import { pickGif } from '../gifs/GifSearchSheet';
import styles from './AttachmentButtons.module.css';
import { type AttachmentsBloc, GifSelect, MediaSelect } from './attachmentsBloc';

interface AttachmentButtonsProps {
  readonly bloc: AttachmentsBloc;
  /** Whether the group allows GIFs. While this is `undefined`, the space of the button stays empty. */
  readonly hasGifs: boolean | undefined;
  /** `undefined` if videos can't be added. */
  readonly onAddVideo?: () => void;
  /** Additional buttons, shown after the others. */
  readonly children?: ReactNode;
}

export function AttachmentButtons(props: AttachmentButtonsProps) {
  const { bloc, hasGifs, onAddVideo, children } = props;
  const select = (type: EventMediaType) => () => bloc.add(new MediaSelect({ type }));
  const addGif = async () => {
    const path = await pickGif();
    if (path) await bloc.add(new GifSelect({ path }));
  };
  const { camera, gallery, document } = EventMediaType;
  return (
    <div className={styles.buttons}>
      {hasGifs === undefined && <span className={styles.placeholder} />}
      {hasGifs && (
        <button type="button" aria-label={text('attach_gif')} onClick={addGif}>
          <span className={styles.gif} aria-hidden="true">
            GIF
          </span>
        </button>
      )}
      <IconButton label={text('add_image')} icon={cameraOutline} onClick={select(camera)} />
      <IconButton label={text('photos')} icon={imageOutline} onClick={select(gallery)} />
      {onAddVideo && (
        <IconButton label={text('attach_video')} icon={videocamOutline} onClick={onAddVideo} />
      )}
      <IconButton label={text('browse_here')} icon={attach} onClick={select(document)} />
      {children}
    </div>
  );
}
