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
  const band = useRef<HTMLDivElement>(null);

  useEffect(() => {
    const host = area?.current?.getBoundingClientRect();
    const sweep = band.current;
    const frame = sweep?.parentElement?.getBoundingClientRect();
    if (!host || !sweep || !frame) return;
    sweep.style.left = `${host.left - frame.left}px`;
    sweep.style.right = `${frame.right - host.right}px`;
    return observeVisibility(sweep, (isSeen) => {
      for (const animation of sweep.getAnimations({ subtree: true })) {
        if (isSeen) animation.startTime = 0;
        else animation.pause();
      }
    });
  }, [area]);

  if (!area) return null;
  return (
    <div className={styles.placeholder} role="status" aria-label={text('please_wait')}>
      <div aria-hidden="true">{children}</div>
      <div ref={band} className={styles.band} />
    </div>
  );
}
