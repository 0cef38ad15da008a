import { type ReactNode, useRef, useState } from 'react';
import styles from './Picture.module.css';
import { usePictureSource } from './usePictureSource';

export type PictureFit = 'cover' | 'contain' | 'fill';

interface PictureProps {
  readonly address: string;
  readonly alt: string;
  readonly fit: PictureFit;
  /** Shows until the picture is here, and for good if it never comes. */
  readonly placeholder: ReactNode;
}

/** A picture that fills its frame. One view shows one address: a new address needs a new `key`. */
export function Picture({ address, alt, fit, placeholder }: PictureProps) {
  const image = useRef<HTMLImageElement>(null);
  const { source, onFailure } = usePictureSource(address, image);
  // What the store has at once needs no placeholder: scrolling back must not flicker.
  const [isShown, setShown] = useState(source?.startsWith('blob:') ?? false);
  return (
    <>
      {!isShown && placeholder}
      <img
        ref={image}
        className={isShown ? styles.shown : styles.coming}
        style={{ objectFit: fit }}
        src={source}
        alt={alt}
        loading="lazy"
        decoding="async"
        draggable={false}
        referrerPolicy="no-referrer"
        onLoad={() => setShown(true)}
        onError={() => {
          setShown(false);
          onFailure();
        }}
      />
    </>
  );
}
