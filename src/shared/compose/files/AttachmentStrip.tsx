import { useBloc } from '#/core/state/useBloc';
import { ImageType } from '#/models/enumerations';
import type { LocalFilesEntity } from '#/models/media/records';
import { getFileName } from '#/platform/files';
import { mediaTypeOf } from '#/platform/mediaTypes';
import styles from './AttachmentStrip.module.css';
import { type AttachmentsBloc, DeleteAttachment, DeleteMedia, RetryMedia } from './attachmentsBloc';
import { hasFailed } from './attachmentsState';
import { FileTile } from './FileTile';
import { useDraftFileUrl } from './useDraftFileUrl';

/** The attached files in a row. For edits, the files that were already there come first. */
export function AttachmentStrip({ bloc }: { readonly bloc: AttachmentsBloc }) {
  const { mediaList, attachmentList } = useBloc(bloc, (state) => state);
  if (mediaList.length + attachmentList.length === 0) return null;
  return (
    <ul className={styles.strip}>
      {attachmentList.map((attachment) => (
        <FileTile
          key={attachment.src}
          name={attachment.name}
          mediaType={attachment.type}
          source={attachment.src}
          onRemove={() => bloc.add(new DeleteAttachment({ attachment }))}
        />
      ))}
      {mediaList.map((file) => (
        <ChosenFile key={file.path} file={file} bloc={bloc} />
      ))}
    </ul>
  );
}

interface ChosenFileProps {
  readonly file: LocalFilesEntity;
  readonly bloc: AttachmentsBloc;
}

/** A file from this device. */
function ChosenFile({ file, bloc }: ChosenFileProps) {
  const { path, type, isUploading } = file;
  const isPicture = type !== ImageType.document;
  return (
    <FileTile
      name={type === ImageType.gif ? 'GIF' : getFileName(path)}
      mediaType={isPicture ? 'image/jpeg' : (mediaTypeOf(path) ?? '')}
      source={useDraftFileUrl(path)}
      isUploading={isUploading}
      onRetry={hasFailed(file) ? () => bloc.add(new RetryMedia({ path })) : undefined}
      onRemove={() => bloc.add(new DeleteMedia({ path }))}
    />
  );
}
