import type { ComponentProps } from 'react';
import { Icon } from '#/views/art/Icon';
import styles from './IconButton.module.css';

interface IconButtonProps extends ComponentProps<'button'> {
  readonly icon: string;
  /** What it does, for screen readers. */
  readonly label: string;
}

/** A button with nothing but an icon, as large as a fingertip. */
export const IconButton = ({ icon, label, className = '', ...button }: IconButtonProps) => (
  <button {...button} type="button" className={`${styles.button} ${className}`} aria-label={label}>
    <Icon icon={icon} />
  </button>
);
