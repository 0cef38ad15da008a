import { PicturePlaceholder } from '#/views/art/PicturePlaceholder';
import { Picture, type PictureProps } from './Picture';
import styles from './Picture.module.css';

interface NetworkImageViewProps extends Pick<PictureProps, 'alt' | 'fit'> {
  /** A URL or the path of a local file. */
  readonly source: string;
  /** Pixels. Without width and height, `className` determines the size. */
  readonly width?: number;
  readonly height?: number;
  readonly className?: string;
}

/** Any picture except those of people and groups. Shows a placeholder if it can't be loaded. */
export function NetworkImageView(props: NetworkImageViewProps) {
  const { source, alt, fit, width, height, className } = props;
  return (
    <span
      className={className ? `${styles.frame} ${className}` : styles.frame}
      style={{ width: toPixels(width), height: toPixels(height) }}
    >
      <Picture url={source} alt={alt} fit={fit} placeholder={<PicturePlaceholder />} />
    </span>
  );
}

const toPixels = (size: number | undefined) => size && `${size}px`;
