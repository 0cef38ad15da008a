import { attach, cameraOutline, imageOutline } from 'ionicons/icons';
import type { ReactNode } from 'react';
import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { EventMediaType } from '#/models/enumerations';
import { Icon } from '#/views/art/Icon';
import { pickGif } from '../gifs/pickGif';
import styles from './AttachmentButtons.module.css';
import { type AttachmentsBloc, GifSelect, MediaSelect } from './attachmentsBloc';

interface AttachmentButtonsProps {
  readonly bloc: AttachmentsBloc;
  /** Groups can do without GIFs. */
  readonly hasGifs: boolean;
  /** More buttons, behind the others. */
  readonly children?: ReactNode;
}

const sources: readonly (readonly [EventMediaType, icon: string, label: MessageKey])[] = [
  [EventMediaType.camera, cameraOutline, 'add_image'],
  [EventMediaType.gallery, imageOutline, 'photos'],
  [EventMediaType.document, attach, 'browse_here'],
];

export function AttachmentButtons(props: AttachmentButtonsProps) {
  const { bloc, hasGifs, children } = props;
  const addGif = async () => {
    const path = await pickGif();
    if (path) await bloc.add(new GifSelect({ path }));
  };
  return (
    <div className={styles.buttons}>
      {hasGifs && (
        <button type="button" aria-label={text('attach_gif')} onClick={addGif}>
          <span className={styles.gif} aria-hidden="true">
            GIF
          </span>
        </button>
      )}
      {sources.map(([type, icon, label]) => (
        <button
          key={type.name}
          type="button"
          aria-label={text(label)}
          onClick={() => bloc.add(new MediaSelect({ type }))}
        >
          <Icon icon={icon} />
        </button>
      ))}
      {children}
    </div>
  );
}
