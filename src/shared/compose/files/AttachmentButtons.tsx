import { attach, cameraOutline, imageOutline, videocamOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { EventMediaType } from '#/models/enumerations';
import { Icon } from '#/views/art/Icon';
import { pickGif } from '../gifs/GifSearchSheet';
import styles from './AttachmentButtons.module.css';
import { type AttachmentsBloc, GifSelect, MediaSelect } from './attachmentsBloc';

interface AttachmentButtonsProps {
  readonly bloc: AttachmentsBloc;
  /** Groups can do without GIFs. Until that is known, the button's place stays free. */
  readonly hasGifs: boolean | undefined;
  /** Left out where films can't be added. */
  readonly onAddVideo?: () => void;
  /** More buttons, behind the others. */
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
      {hasGifs === undefined && <span className={styles.place} />}
      {hasGifs && (
        <ToolButton label="attach_gif" onPress={addGif}>
          <span className={styles.gif} aria-hidden="true">
            GIF
          </span>
        </ToolButton>
      )}
      <ToolButton label="add_image" icon={cameraOutline} onPress={select(camera)} />
      <ToolButton label="photos" icon={imageOutline} onPress={select(gallery)} />
      {onAddVideo && (
        <ToolButton label="attach_video" icon={videocamOutline} onPress={onAddVideo} />
      )}
      <ToolButton label="browse_here" icon={attach} onPress={select(document)} />
      {children}
    </div>
  );
}

interface ToolButtonProps {
  readonly label: MessageKey;
  readonly onPress: () => unknown;
  readonly icon?: string;
  /** Stands for the icon. */
  readonly children?: ReactNode;
}

export function ToolButton({ label, onPress, icon, children }: ToolButtonProps) {
  return (
    <button type="button" aria-label={text(label)} onClick={onPress}>
      {icon ? <Icon icon={icon} /> : children}
    </button>
  );
}
