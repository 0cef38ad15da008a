import { type ReactNode, useRef, useState } from 'react';
import styles from './Picture.module.css';
import { usePictureSource } from './usePictureSource';

export interface PictureProps {
  /** Empty if there is no picture. */
  readonly url: string;
  /** Describes the picture, unless text beside it does. */
  readonly alt?: string;
  readonly fit?: 'cover' | 'contain';
  /** Shown if there is no picture or it can't be loaded. */
  readonly placeholder: ReactNode;
  /** Shown while the picture loads. Defaults to `placeholder`. */
  readonly loadingPlaceholder?: ReactNode;
}

export function Picture({ url, ...props }: PictureProps) {
  const source = url.trim();
  return source ? <LoadedPicture key={source} url={source} {...props} /> : props.placeholder;
}

function LoadedPicture(props: PictureProps) {
  const { url, alt = '', fit = 'cover', placeholder, loadingPlaceholder = placeholder } = props;
  const image = useRef<HTMLImageElement>(null);
  const { source, isMissing, onFailure } = usePictureSource(url, image);
  // Cached pictures need no placeholder, which would flicker when the user scrolls back.
  const [isShown, setShown] = useState(/^(blob|data):/.test(source ?? ''));
  return (
    <>
      {!isShown && (isMissing ? placeholder : loadingPlaceholder)}
      <img
        ref={image}
        className={isShown ? styles.shown : styles.loading}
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
