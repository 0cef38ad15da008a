import { IonModal } from '@ionic/react';
import { type ReactNode, useState } from 'react';
import { ScrollElement } from '#/views/frame/ScrollElement';
import { ShimmerHost } from '#/views/loading/ShimmerHost';
import styles from './BottomSheet.module.css';

interface BottomSheetProps {
  readonly isOpen: boolean;
  /** The sheet is gone, whoever closed it: a button, a drag, a tap beside it or the back button. */
  readonly onClosed: () => void;
  readonly children: ReactNode;
  /** What a screen reader calls the sheet when it has no title of its own. */
  readonly label?: string;
  readonly dismissible?: boolean;
  readonly fullHeight?: boolean;
  readonly backgroundColor?: string;
  /** A page has opened above the sheet, which waits out of sight until that closes. */
  readonly isCovered?: boolean;
}

/** A sheet from the lower edge, as high as its content and able to scroll when that is too much. */
export function BottomSheet(props: BottomSheetProps) {
  const { dismissible = true, backgroundColor } = props;
  const [scroller, setScroller] = useState<HTMLElement | null>(null);
  return (
    <IonModal
      isOpen={props.isOpen}
      onDidDismiss={props.onClosed}
      aria-label={props.label}
      className={`${props.fullHeight ? styles.fullSheet : styles.sheet} ${props.isCovered ? 'overlay-hidden' : ''}`}
      style={backgroundColor ? { '--page': backgroundColor } : undefined}
      breakpoints={dismissible ? [0, 1] : [1]}
      initialBreakpoint={1}
      canDismiss
      backdropDismiss={dismissible}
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
