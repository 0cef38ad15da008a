/*
 * Shows the images of a post side by side in a list that scrolls horizontally. The scroll position
 * decides which image is current: arrow keys only scroll, and each scroll event updates
 * `visibleIndex`, which the counter and the download use. The first position comes from `index`,
 * as soon as the list has a width.
 */
import { downloadOutline } from 'ionicons/icons';
import { useEffect, useRef, useState } from 'react';
import { ignoreRepeatedTaps } from '#/core/ignoreRepeatedTaps';
import { AppLogger } from '#/core/logging/appLogger';
import { text } from '#/messages/text';
import type { PageProps } from '#/navigation/pages/pageTable';
import { usePageShortcuts } from '#/views/frame/usePageShortcuts';
import { Lightbox } from '#/views/media/Lightbox';
import { visiblePageIndex } from '#/views/media/visiblePageIndex';
import { ZoomablePicture } from '#/views/media/ZoomablePicture';
import { IconButton } from '#/views/small/IconButton';
import { scrollBehavior } from '#/views/theme/scrollBehavior';
import { savePicture } from './downloadFile';
import styles from './PostImagesPage.module.css';

export function PostImagesPage({ item, index, close }: PageProps<'imageListScreen'>) {
  const pages = useRef<HTMLUListElement>(null);
  useEffect(() => {
    const list = pages.current;
    const firstImage = list?.children[index];
    // An index without an image has no element here, so the list then stays at its start.
    if (!list || !(firstImage instanceof HTMLElement)) return;
    // The page has no size until its transition starts, so it can't scroll yet.
    const resizeObserver = new ResizeObserver(() => {
      if (list.clientWidth === 0) return;
      list.scrollLeft = firstImage.offsetLeft;
      // Only the first real size sets the position. Otherwise, a later resize, such as a rotation,
      // would take the user back to the initial image.
      resizeObserver.disconnect();
    });
    resizeObserver.observe(list);
    // Needed if the page closes before the list has ever had a width.
    return () => resizeObserver.disconnect();
  }, [index]);

  /** The index of the image that covers most of the screen. */
  const [visibleIndex, setVisibleIndex] = useState(index);
  const scrollByPages = (step: number) => {
    const list = pages.current;
    // A page is as wide as the list: at a width of 400, a step of -1 scrolls by -400. The browser
    // stops at both ends, so the step needs no range check.
    list?.scrollBy({ left: step * list.clientWidth, behavior: scrollBehavior() });
  };
  usePageShortcuts({ ArrowLeft: () => scrollByPages(-1), ArrowRight: () => scrollByPages(1) });
  const download = () => {
    const url = item[visibleIndex];
    if (!url) return;
    AppLogger.info(`OnDownload:: ${visibleIndex} >> ${url}`, 'PostImagesPage');
    void ignoreRepeatedTaps(url, () => savePicture(url));
  };

  return (
    <Lightbox
      title={text('photos')}
      onClose={close}
      buttons={
        <>
          {item.length > 1 && (
            <bdi dir="ltr" className={styles.position}>
              {visibleIndex + 1} / {item.length}
            </bdi>
          )}
          <IconButton icon={downloadOutline} label={text('save')} onClick={download} />
        </>
      }
    >
      <ul
        ref={pages}
        className={styles.pages}
        onScroll={(event) => setVisibleIndex(visiblePageIndex(event))}
      >
        {item.map((url, page) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a post may contain an image twice
          <li key={page} className={styles.page}>
            <ZoomablePicture source={url} fit="contain" />
          </li>
        ))}
      </ul>
    </Lightbox>
  );
}
