import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import { LinkPreviewCard } from '#/shared/posts/cards/attachments/LinkPreviewCard';
import { RemoveButton } from '../RemoveButton';
import styles from './LinkPreview.module.css';
import { LinkLeftOut, type LinkPreviewBloc } from './linkPreviewBloc';

interface LinkPreviewProps {
  readonly bloc: LinkPreviewBloc;
  /** Whether the preview has a cross that removes it. That of a film always has one. */
  readonly isRemovable?: boolean;
  /** False for users who may not post films: a film's address then shows as a page like any other. */
  readonly allowsVideos?: boolean;
}

/** What a text will show of the page that it leads to. */
export function LinkPreview({ bloc, isRemovable, allowsVideos = true }: LinkPreviewProps) {
  const card = useBloc(bloc, (state) => state.card);
  if (!card.url) return null;
  const isFilm = card.type.toLowerCase() === 'video';
  return (
    <div className={styles.preview}>
      <LinkPreviewCard link={isFilm && !allowsVideos ? card.copyWith({ type: '' }) : card} />
      {(isRemovable ?? isFilm) && (
        <RemoveButton label={text('delete')} onRemove={() => bloc.add(new LinkLeftOut())} />
      )}
    </div>
  );
}
