import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import { LinkPreviewCard } from '#/shared/posts/cards/attachments/LinkPreviewCard';
import { RemoveButton } from '../RemoveButton';
import styles from './LinkPreview.module.css';
import { LinkLeftOut, type LinkPreviewBloc } from './linkPreviewBloc';

interface LinkPreviewProps {
  readonly bloc: LinkPreviewBloc;
  /** Whether the preview can be removed. By default, only videos can be removed. */
  readonly isRemovable?: boolean;
  /** Whether videos are shown as such. If `false`, they look like other links. */
  readonly allowsVideos?: boolean;
}

export function LinkPreview({ bloc, isRemovable, allowsVideos = true }: LinkPreviewProps) {
  const card = useBloc(bloc, (state) => state.card);
  if (!card.url) return null;
  const isVideo = card.type.toLowerCase() === 'video';
  return (
    <div className={styles.preview}>
      <LinkPreviewCard link={isVideo && !allowsVideos ? card.copyWith({ type: '' }) : card} />
      {(isRemovable ?? isVideo) && (
        <RemoveButton label={text('delete')} onRemove={() => bloc.add(new LinkLeftOut())} />
      )}
    </div>
  );
}
