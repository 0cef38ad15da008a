import { PicturePlaceholder } from '#/views/art/PicturePlaceholder';
import { Picture, type PictureProps } from './Picture';
import styles from './Picture.module.css';

interface NetworkImageViewProps extends Pick<PictureProps, 'alt' | 'fit'> {
  /** An address, or the path of a file on this device. */
  readonly source: string;
  /** Units of the design; without them the picture takes the size that `className` gives it. */
  readonly width?: number;
  readonly height?: number;
  readonly className?: string;
}

/** Any picture but a person's. A picture that can't be shown leaves a placeholder. */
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
