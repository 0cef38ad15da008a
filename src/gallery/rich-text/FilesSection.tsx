/*
 * Shows the attachment strip and the buttons for adding files, joined by one `AttachmentsBloc`
 * that starts with a single file.
 */
import { useOwnedBloc } from '#/core/state/useOwnedBloc';
import { Attachment } from '#/models/feed/records';
import { AttachmentButtons } from '#/shared/compose/files/AttachmentButtons';
import { AttachmentStrip } from '#/shared/compose/files/AttachmentStrip';
import { AttachmentsBloc } from '#/shared/compose/files/attachmentsBloc';
import { AttachmentsState } from '#/shared/compose/files/attachmentsState';
import { GallerySection } from '../GallerySection';
import styles from '../GallerySection.module.css';

const plan = new Attachment({
  name: 'A very long name of a spreadsheet, third draft.xlsx',
  src: 'https://fernhill.example/plan.xlsx',
  type: 'application/vnd.ms-excel',
});

/**
 * Lives outside the component, so a section that is mounted again starts from this same state
 * object.
 */
const files = new AttachmentsState({ attachmentList: [plan] });

export function FilesSection() {
  // Both children must get this one bloc, or files added with the buttons would not show up in the
  // strip.
  const bloc = useOwnedBloc(() => new AttachmentsBloc({ files }));
  return (
    <GallerySection name="Files">
      <div className={styles.wide}>
        <AttachmentStrip bloc={bloc} />
        <AttachmentButtons bloc={bloc} hasGifs />
      </div>
    </GallerySection>
  );
}
