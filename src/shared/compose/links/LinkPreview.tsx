import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import { ThumbnailInfo } from '#/models/feed/records';
import { LinkPreviewCard } from '#/shared/posts/cards/attachments/LinkPreviewCard';
import { RemoveButton } from '../RemoveButton';
import styles from './LinkPreview.module.css';
import { LinkLeftOut, type LinkPreviewBloc } from './linkPreviewBloc';

interface LinkPreviewProps {
  readonly bloc: LinkPreviewBloc;
  /** Whether the preview has a cross that removes it. That of a film always has one. */
  readonly canBeLeftOut?: boolean;
  /** False for users who may not post films: a film's address then shows as a page like any other. */
  readonly hasFilms?: boolean;
}

/** What a text will show of the page that it leads to. */
export function LinkPreview({ bloc, canBeLeftOut, hasFilms = true }: LinkPreviewProps) {
  const { title, description, images, ogImage, type, url } = useBloc(
    bloc,
    (state) => state.getThumbnailModel,
  );
  if (!url) return null;
  const isFilm = type.toLowerCase() === 'video';
  const link = new ThumbnailInfo({
    title,
    description,
    // The same choice as in `thumbnailOf`, which the service gets.
    images: ogImage || images[0],
    type: isFilm && !hasFilms ? '' : type,
    url,
  });
  return (
    <div className={styles.preview}>
      <LinkPreviewCard link={link} />
      {(canBeLeftOut ?? isFilm) && (
        <RemoveButton label={text('delete')} onRemove={() => bloc.add(new LinkLeftOut())} />
      )}
    </div>
  );
}
