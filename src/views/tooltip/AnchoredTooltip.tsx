import {
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { createPortal } from 'react-dom';
import styles from './AnchoredTooltip.module.css';
import { type Placement, placeTooltip } from './placement';

const VISIBLE_MS = 3000;

/** The tooltip closes at the next tap, or when a page or sheet opens. */
const CLOSING_EVENTS = ['pointerdown', 'ionViewWillEnter', 'ionModalWillPresent'];

interface AnchoredTooltipProps {
  readonly isOpen: boolean;
  readonly content: ReactNode;
  /** Called after three seconds, at the next tap, or when a page or sheet opens. */
  readonly onClose: () => void;
  readonly children: ReactNode;
}

/**
 * A speech bubble that points at an element. It doesn't take the focus, so that the user can
 * continue typing.
 */
export function AnchoredTooltip({ isOpen, content, onClose, children }: AnchoredTooltipProps) {
  const target = useRef<HTMLSpanElement>(null);
  return (
    <>
      <span ref={target} className={styles.target}>
        {children}
      </span>
      {isOpen &&
        createPortal(
          <Bubble target={target} onClose={onClose}>
            {content}
          </Bubble>,
          document.body,
        )}
    </>
  );
}

interface BubbleProps {
  readonly target: React.RefObject<HTMLElement | null>;
  readonly onClose: () => void;
  readonly children: ReactNode;
}

function Bubble({ target, onClose, children }: BubbleProps) {
  const bubble = useRef<HTMLDivElement>(null);
  const [position, setPosition] = useState<Placement & { readonly arrow: number }>();
  const close = useEffectEvent(onClose);

  useLayoutEffect(() => {
    const update = () => {
      const anchor = target.current?.getBoundingClientRect();
      if (!anchor || !bubble.current) return;
      const { offsetWidth: width, offsetHeight: height } = bubble.current;
      const screen = { width: window.innerWidth, height: window.innerHeight };
      const placement = placeTooltip(anchor, { width, height }, screen);
      setPosition({ ...placement, arrow: anchor.left + anchor.width / 2 - placement.left });
    };
    update();
    window.addEventListener('resize', update);
    window.addEventListener('scroll', update, true);
    return () => {
      window.removeEventListener('resize', update);
      window.removeEventListener('scroll', update, true);
    };
  }, [target]);

  useEffect(() => {
    const handleEvent = () => close();
    const timer = setTimeout(handleEvent, VISIBLE_MS);
    // These events don't bubble, so listen in the capture phase.
    for (const type of CLOSING_EVENTS) document.addEventListener(type, handleEvent, true);
    return () => {
      clearTimeout(timer);
      for (const type of CLOSING_EVENTS) document.removeEventListener(type, handleEvent, true);
    };
  }, []);

  return (
    <div
      ref={bubble}
      role="status"
      className={position?.side === 'above' ? styles.bubbleAbove : styles.bubble}
      style={{ left: position?.left, top: position?.top, '--arrow': `${position?.arrow ?? 0}px` }}
    >
      <div className={styles.content} style={{ maxHeight: position?.maxHeight }}>
        {children}
      </div>
    </div>
  );
}
