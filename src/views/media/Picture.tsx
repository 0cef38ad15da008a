import { type ReactNode, useRef, useState } from 'react';
import styles from './Picture.module.css';
import { usePictureSource } from './usePictureSource';

export interface PictureProps {
  /** Blank where there is no picture. */
  readonly address: string;
  /** What the picture says, where nothing beside it does. */
  readonly alt?: string;
  readonly fit?: 'cover' | 'contain';
  /** Shows for good if there is no picture, or none that can be shown. */
  readonly placeholder: ReactNode;
  /** Shows until the picture is here; the placeholder does so without it. */
  readonly meanwhile?: ReactNode;
}

/** A picture that fills its frame. */
export function Picture({ address, ...props }: PictureProps) {
  const source = address.trim();
  return source ? <LoadedPicture key={source} address={source} {...props} /> : props.placeholder;
}

/** Another address begins anew, with another view. */
function LoadedPicture(props: PictureProps) {
  const { address, alt = '', fit = 'cover', placeholder, meanwhile = placeholder } = props;
  const image = useRef<HTMLImageElement>(null);
  const { source, isMissing, onFailure } = usePictureSource(address, image);
  // What the store has at once needs no placeholder: scrolling back must not flicker.
  const [isShown, setShown] = useState(/^(blob|data):/.test(source ?? ''));
  return (
    <>
      {!isShown && (isMissing ? placeholder : meanwhile)}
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
