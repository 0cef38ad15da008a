import type { ReactNode } from 'react';
import type { Query } from '#/core/state/useQuery';
import { useMay } from '#/models/access/may';
import type { GroupDetailsEntity } from '#/models/groups/records';
import { AttachmentButtons } from '#/shared/compose/files/AttachmentButtons';
import { AttachmentStrip } from '#/shared/compose/files/AttachmentStrip';
import type { Writing } from '#/shared/compose/useWriting';
import { addVideos } from './addVideos';
import styles from './PostTools.module.css';

interface PostToolsProps {
  readonly writing: Writing;
  readonly group: Query<GroupDetailsEntity>;
  readonly isOff?: boolean;
  /** More buttons, behind the others. */
  readonly children?: ReactNode;
}

/** The files of a post, and the buttons that add more. */
export function PostTools({ writing, group, isOff = false, children }: PostToolsProps) {
  const { filesBloc } = writing;
  const hasFilms = useMay('videoUploads');
  return (
    <div className={styles.tools}>
      <AttachmentStrip bloc={filesBloc} />
      <div className={isOff ? styles.offButtons : styles.buttons} inert={isOff}>
        <AttachmentButtons
          bloc={filesBloc}
          hasGifs={hasGifs(group)}
          onAddVideo={hasFilms ? () => addVideos(writing) : undefined}
        >
          {children}
        </AttachmentButtons>
      </div>
    </div>
  );
}

/** Most groups have them: one that could not be loaded doesn't take them away. */
const hasGifs = ({ value, loadFailure }: Query<GroupDetailsEntity>) =>
  value ? value.integrationStatus.giphy === '1' : loadFailure && true;
