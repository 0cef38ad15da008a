import type { ComponentProps } from 'react';
import { Icon } from '#/views/art/Icon';
import styles from './IconButton.module.css';

interface IconButtonProps extends ComponentProps<'button'> {
  readonly icon: string;
  /** The label for screen readers. */
  readonly label: string;
}

export const IconButton = ({ icon, label, className = '', ...button }: IconButtonProps) => (
  <button {...button} type="button" className={`${styles.button} ${className}`} aria-label={label}>
    <Icon icon={icon} />
  </button>
);
