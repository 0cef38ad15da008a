import { IonModal } from '@ionic/react';
import { type ReactNode, useEffect, useState } from 'react';
import { text } from '#/messages/text';
import { ScrollElement } from '#/views/frame/ScrollElement';
import { isWindowWide } from '#/views/frame/wideWindow';
import { ShimmerHost } from '#/views/loading/ShimmerHost';
import { isMotionReduced } from '#/views/theme/fadeTransition';
import styles from './BottomSheet.module.css';
import { useTapDelay } from './useTapDelay';

interface BottomSheetProps {
  readonly isOpen: boolean;
  /** Called when the sheet starts to close, for any reason. */
  readonly onClose: () => void;
  /** Called after the closing animation. */
  readonly onClosed?: () => void;
  readonly children: ReactNode;
  /**
   * Called when the user drags the sheet down, taps beside it or presses Escape. Resolves to
   * whether it may close.
   */
  readonly confirmLeaving?: () => Promise<boolean>;
  readonly fullHeight?: boolean;
  /** The label for screen readers. Defaults to the first heading in the sheet. */
  readonly name?: string;
  /** Hides the sheet while a page covers it. */
  readonly isCovered?: boolean;
}

/** A sheet at the bottom of the screen, as high as its content. In a wide window it is a dialog. */
export function BottomSheet(props: BottomSheetProps) {
  const [isDialog] = useState(isWindowWide);
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  const [acceptsTaps, onDidPresent] = useTapDelay();
  useLabelForLazyContent(scroller, props.name);
  return (
    <IonModal
      isOpen={props.isOpen}
      onWillDismiss={() => props.onClose()}
      onDidDismiss={props.onClosed}
      onWillPresent={({ target }) => setSheetLabel(target as HTMLIonModalElement, props.name)}
      onDidPresent={onDidPresent}
      className={[
        props.fullHeight ? styles.fullSheet : styles.sheet,
        isDialog && styles.dialog,
        acceptsTaps || styles.opening,
        props.isCovered && 'overlay-hidden',
      ]
        .filter(Boolean)
        .join(' ')}
      {...(isDialog ? {} : { breakpoints: [0, 1], initialBreakpoint: 1 })}
      canDismiss={async (_, role) =>
        role === undefined || ((await props.confirmLeaving?.()) ?? true)
      }
      animated={!isMotionReduced()}
      handle={false}
    >
      <div
        ref={setScroller}
        className={`ion-content-scroll-host ${styles.content}`}
        // Ignore clicks while closing. A second one would close the page below.
        inert={!props.isOpen}
      >
        <ScrollElement value={scroller}>
          <ShimmerHost>{props.children}</ShimmerHost>
        </ScrollElement>
      </div>
    </IonModal>
  );
}

/**
 * Sets the label for screen readers. Without a label, uses the first heading or paragraph. Returns
 * whether there was one.
 */
function setSheetLabel(sheet: HTMLIonModalElement, label?: string): boolean {
  const name = label || sheet.querySelector('h1, h2, h3, p')?.textContent;
  const dialog = sheet.shadowRoot?.querySelector('[role=dialog]');
  dialog?.setAttribute('aria-label', name || text('please_wait'));
  return Boolean(name);
}

/** Sets the label again when the content appears. Its code may load after the sheet has opened. */
function useLabelForLazyContent(content: HTMLElement | null, label?: string): void {
  useEffect(() => {
    const sheet = content?.closest('ion-modal');
    if (!sheet || !content) return;
    const observer = new MutationObserver(
      () => setSheetLabel(sheet, label) && observer.disconnect(),
    );
    observer.observe(content, { childList: true, subtree: true });
    return () => observer.disconnect();
  }, [content, label]);
}
