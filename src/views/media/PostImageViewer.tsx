import { close, downloadOutline } from 'ionicons/icons';
import { useEffect, useRef } from 'react';
import { text } from '#/messages/text';
import { DarkStage, StageButton } from './DarkStage';
import styles from './PostImageViewer.module.css';
import { ZoomablePicture } from './ZoomablePicture';

interface PostImageViewerProps {
  readonly item: readonly string[];
  /** The picture to begin with. */
  readonly index: number;
  readonly onClose: () => void;
  readonly onDownload: (address: string) => void;
}

/** Pictures side by side, one to a page; a swipe shows the next. */
export function PostImageViewer({ item, index, onClose, onDownload }: PostImageViewerProps) {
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
  const shown = () => {
    const { scrollLeft = 0, clientWidth = 1 } = pages.current ?? {};
    return item[Math.round(Math.abs(scrollLeft) / clientWidth)];
  };
  const download = () => {
    const address = shown();
    if (address) onDownload(address);
  };

  return (
    <DarkStage
      buttons={
        <>
          <StageButton icon={close} label={text('close')} onPress={onClose} />
          <StageButton icon={downloadOutline} label={text('save')} onPress={download} />
        </>
      }
    >
      <ul ref={pages} className={styles.pages}>
        {item.map((address, place) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a post may show a picture twice
          <li key={place} className={styles.page}>
            <ZoomablePicture source={address} fit="contain" />
          </li>
        ))}
      </ul>
    </DarkStage>
  );
}
