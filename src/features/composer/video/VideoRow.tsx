import { trashOutline, videocamOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import film from '#/shared/posts/cards/attachments/PostVideoPlayerView.module.css';
import { Icon } from '#/views/art/Icon';
import { IconButton } from '#/views/small/IconButton';
import styles from './VideoRow.module.css';

interface VideoRowProps {
  readonly name: string;
  readonly onDelete: () => void;
}

export function VideoRow({ name, onDelete }: VideoRowProps) {
  return (
    <li className={styles.row}>
      <span className={film.video}>
        <Icon icon={videocamOutline} />
        <bdi className={film.name}>{name}</bdi>
      </span>
      <IconButton
        icon={trashOutline}
        label={`${text('delete')} ${name}`}
        className={styles.delete}
        onClick={onDelete}
      />
    </li>
  );
}
