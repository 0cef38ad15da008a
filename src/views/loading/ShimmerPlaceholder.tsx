import { type ReactNode, use, useEffect, useRef } from 'react';
import { text } from '#/messages/text';
import { observeVisibility } from './observeVisibility';
import styles from './Shimmer.module.css';
import { ShimmerArea } from './ShimmerHost';

/**
 * Gray shapes with a moving light band. The bands of all placeholders have the same position and
 * timing, so that they look like one.
 */
export function ShimmerPlaceholder({ children }: { readonly children: ReactNode }) {
  const area = use(ShimmerArea);
  const movingBand = useRef<HTMLDivElement>(null);

  useEffect(() => {
    const areaRect = area?.current?.getBoundingClientRect();
    const bandElement = movingBand.current;
    const placeholderRect = bandElement?.parentElement?.getBoundingClientRect();
    if (!areaRect || !bandElement || !placeholderRect) return;
    bandElement.style.left = `${areaRect.left - placeholderRect.left}px`;
    bandElement.style.right = `${placeholderRect.right - areaRect.right}px`;
    return observeVisibility(bandElement, (isVisible) => {
      for (const animation of bandElement.getAnimations({ subtree: true })) {
        if (isVisible) animation.startTime = 0;
        else animation.pause();
      }
    });
  }, [area]);

  if (!area) return null;
  return (
    <div className={styles.placeholder} role="status" aria-label={text('please_wait')}>
      <div aria-hidden="true">{children}</div>
      <div ref={movingBand} className={styles.band} />
    </div>
  );
}
