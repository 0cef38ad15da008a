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
  /** The sheet is closing, whatever made it: a drag, a tap beside it, a key or `isOpen`. */
  readonly onClose: () => void;
  /** The sheet has moved out of sight. */
  readonly onClosed?: () => void;
  readonly children: ReactNode;
  /** Asked when the user drags the sheet away, taps beside it or presses Escape. */
  readonly confirmLeaving?: () => Promise<boolean>;
  readonly fullHeight?: boolean;
  /** What screen readers call it, where no heading in it says so. */
  readonly name?: string;
  /** A page has opened above the sheet, which waits out of sight until that closes. */
  readonly isCovered?: boolean;
}

/**
 * A sheet from the lower edge, as high as its content and able to scroll when that is too much. In a
 * wide window it is a dialog.
 */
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
        acceptsTaps || styles.arriving,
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
        // On its way out it takes no second press, which would close what lies below.
        inert={!props.isOpen}
      >
        <ScrollElement value={scroller}>
          <ShimmerHost>{props.children}</ShimmerHost>
        </ScrollElement>
      </div>
    </IonModal>
  );
}

/** For screen readers. A sheet without a name of its own is called by what it says first. */
function setSheetLabel(sheet: HTMLIonModalElement, label?: string): boolean {
  const name = label || sheet.querySelector('h1, h2, h3, p')?.textContent;
  const dialog = sheet.shadowRoot?.querySelector('[role=dialog]');
  dialog?.setAttribute('aria-label', name || text('please_wait'));
  return Boolean(name);
}

/** The code of a sheet's content may still be on its way when the sheet opens. */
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
