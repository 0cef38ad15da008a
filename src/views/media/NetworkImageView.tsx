import { PicturePlaceholder } from '#/views/art/PicturePlaceholder';
import { Picture, type PictureFit } from './Picture';
import styles from './Picture.module.css';

interface NetworkImageViewProps {
  /** An address, or the path of a file on this device. */
  readonly source: string;
  /** What the picture says, where nothing beside it does. */
  readonly alt?: string;
  readonly fit?: PictureFit;
  /** Units of the design; without them the picture takes the size that `className` gives it. */
  readonly width?: number;
  readonly height?: number;
  readonly className?: string;
}

/** Any picture but a person's. A picture that can't be shown leaves a placeholder. */
export function NetworkImageView(props: NetworkImageViewProps) {
  const { source, alt = '', fit = 'cover', width, height, className } = props;
  return (
    <span
      className={className ? `${styles.frame} ${className}` : styles.frame}
      style={{ width: units(width), height: units(height) }}
    >
      <Picture address={source} alt={alt} fit={fit} placeholder={<PicturePlaceholder />} />
    </span>
  );
}

const units = (size: number | undefined) => size && `${size}px`;
