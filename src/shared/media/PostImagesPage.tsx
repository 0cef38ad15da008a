import { downloadOutline } from 'ionicons/icons';
import { useEffect, useRef, useState } from 'react';
import { AppLogger } from '#/core/logging/appLogger';
import { onceForQuickTaps } from '#/core/onceForQuickTaps';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { usePageKeys } from '#/views/frame/usePageKeys';
import { DarkStage } from '#/views/media/DarkStage';
import { pageInSight } from '#/views/media/pageInSight';
import { ZoomablePicture } from '#/views/media/ZoomablePicture';
import { IconButton } from '#/views/small/IconButton';
import { smoothly } from '#/views/theme/smoothly';
import { savePicture } from './downloadFile';
import styles from './PostImagesPage.module.css';

/** The pictures of a post, as large as the screen. A swipe shows the next. */
export function PostImagesPage({ item, index, close }: PageProps<'imageListScreen'>) {
  const pages = useRef<HTMLUListElement>(null);
  useEffect(() => {
    const list = pages.current;
    const first = list?.children[index];
    if (!list || !(first instanceof HTMLElement)) return;
    // Until the page slides in it has no size, and nothing to scroll.
    const sizes = new ResizeObserver(() => {
      if (list.clientWidth === 0) return;
      list.scrollLeft = first.offsetLeft;
      sizes.disconnect();
    });
    sizes.observe(list);
    return () => sizes.disconnect();
  }, [index]);

  /** The page that covers most of the screen. */
  const [place, setPlace] = useState(index);
  const turn = (step: number) => {
    const list = pages.current;
    list?.scrollBy({ left: step * list.clientWidth, behavior: smoothly() });
  };
  usePageKeys({ ArrowLeft: () => turn(-1), ArrowRight: () => turn(1) });
  const download = () => {
    const address = item[place];
    if (!address) return;
    AppLogger.info(`OnDownload:: ${place} >> ${address}`, 'PostImagesPage');
    void onceForQuickTaps(address, () => savePicture(address));
  };

  return (
    <DarkStage
      title={text('photos')}
      onClose={close}
      buttons={
        <>
          {item.length > 1 && (
            <bdi dir="ltr" className={styles.place}>
              {place + 1} / {item.length}
            </bdi>
          )}
          <IconButton icon={downloadOutline} label={text('save')} onClick={download} />
        </>
      }
    >
      <ul ref={pages} className={styles.pages} onScroll={(event) => setPlace(pageInSight(event))}>
        {item.map((address, page) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a post may show a picture twice
          <li key={page} className={styles.page}>
            <ZoomablePicture source={address} fit="contain" />
          </li>
        ))}
      </ul>
    </DarkStage>
  );
}
