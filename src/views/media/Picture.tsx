import { type ReactNode, useRef, useState } from 'react';
import styles from './Picture.module.css';
import { usePictureSource } from './usePictureSource';

export interface PictureProps {
  /** Blank where there is no picture. */
  readonly url: string;
  /** What the picture says, where nothing beside it does. */
  readonly alt?: string;
  readonly fit?: 'cover' | 'contain';
  /** Shows for good if there is no picture, or none that can be shown. */
  readonly placeholder: ReactNode;
  /** Shows until the picture is here; the placeholder does so without it. */
  readonly loadingPlaceholder?: ReactNode;
}

/** A picture that fills its frame. */
export function Picture({ url, ...props }: PictureProps) {
  const source = url.trim();
  return source ? <LoadedPicture key={source} url={source} {...props} /> : props.placeholder;
}

/** Another address begins anew, with another view. */
function LoadedPicture(props: PictureProps) {
  const { url, alt = '', fit = 'cover', placeholder, loadingPlaceholder = placeholder } = props;
  const image = useRef<HTMLImageElement>(null);
  const { source, isMissing, onFailure } = usePictureSource(url, image);
  // What the store has at once needs no placeholder: scrolling back must not flicker.
  const [isShown, setShown] = useState(/^(blob|data):/.test(source ?? ''));
  return (
    <>
      {!isShown && (isMissing ? placeholder : loadingPlaceholder)}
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
