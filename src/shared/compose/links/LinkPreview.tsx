import { trashOutline } from 'ionicons/icons';
import { useBloc } from '#/core/state/useBloc';
import { text } from '#/messages/text';
import { ThumbnailInfo } from '#/models/feed/records';
import { LinkPreviewCard } from '#/shared/posts/cards/attachments/LinkPreviewCard';
import { Icon } from '#/views/art/Icon';
import styles from './LinkPreview.module.css';
import { FeedCommentDeleteThumbnail, type LinkPreviewBloc } from './linkPreviewBloc';

/** What the comment will show of the first address in it. A film can be left out. */
export function LinkPreview({ bloc }: { readonly bloc: LinkPreviewBloc }) {
  const { title, description, images, ogImage, type, url } = useBloc(
    bloc,
    (state) => state.getThumbnailModel,
  );
  if (!url) return null;
  const link = new ThumbnailInfo({ title, description, images: images[0] || ogImage, type, url });
  return (
    <div className={styles.preview}>
      <LinkPreviewCard link={link} />
      {type.toLowerCase() === 'video' && (
        <button
          type="button"
          className={styles.remove}
          aria-label={text('delete')}
          onClick={() => bloc.add(new FeedCommentDeleteThumbnail())}
        >
          <Icon icon={trashOutline} />
        </button>
      )}
    </div>
  );
}
