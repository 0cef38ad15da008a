import { useEffect, useRef } from 'react';
import { enableZoomGestures } from './enableZoomGestures';
import { NetworkImageView } from './NetworkImageView';
import type { PictureProps } from './Picture';
import styles from './ZoomablePicture.module.css';

interface ZoomablePictureProps extends Pick<PictureProps, 'fit'> {
  readonly source: string;
  readonly className?: string;
}

/** A picture that the user can enlarge. It fills its parent, unless `className` sets a size. */
export function ZoomablePicture({ source, fit, className = '' }: ZoomablePictureProps) {
  const frame = useRef<HTMLDivElement>(null);
  const picture = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (frame.current && picture.current) return enableZoomGestures(frame.current, picture.current);
  }, []);
  return (
    <div ref={frame} className={`${styles.frame} ${className}`}>
      <div ref={picture} className={styles.picture}>
        <NetworkImageView source={source} fit={fit} className={styles.picture} />
      </div>
    </div>
  );
}
