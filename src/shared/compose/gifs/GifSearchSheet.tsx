import { downloadFileName } from '#/core/urls/url';
import { text } from '#/messages/text';
import { openSheet } from '#/navigation/openSheet';
import { Magnifier } from '#/views/art/Magnifier';
import { ScrollArea } from '#/views/frame/ScrollArea';
import { SearchField } from '#/views/input/SearchField';
import { AppPagedGridView } from '#/views/list/AppPagedGridView';
import { EmptyState } from '#/views/loading/EmptyState';
import { NetworkImageView } from '#/views/media/NetworkImageView';
import styles from './GifSearchSheet.module.css';
import { useGifs } from './useGifs';

interface GifSearchSheetProps {
  readonly onGifPicked: (url: string) => void;
}

/** Lets the user select a GIF. Returns its URL, or `undefined` if the sheet is closed. */
export const pickGif = () =>
  openSheet<string>((close) => <GifSearchSheet onGifPicked={close} />, {
    title: text('search_gif'),
  });

function GifSearchSheet({ onGifPicked }: GifSearchSheetProps) {
  const { gifs, search } = useGifs();
  return (
    <div className={styles.sheet}>
      <div className={styles.search}>
        <SearchField search={search} hint={text('search_gif')} />
      </div>
      <ScrollArea className={styles.results}>
        <AppPagedGridView
          pagination={gifs}
          cardWidth={8.5}
          empty={
            <EmptyState picture={<Magnifier />} title="No Gif" message="No gif found for search" />
          }
        >
          {({ url }) => (
            <button
              type="button"
              className={styles.choice}
              aria-label={downloadFileName(url) ?? 'GIF'}
              onClick={() => onGifPicked(url)}
            >
              <NetworkImageView className={styles.gif} source={url} />
            </button>
          )}
        </AppPagedGridView>
      </ScrollArea>
    </div>
  );
}
