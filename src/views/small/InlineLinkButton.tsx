import { chevronForward } from 'ionicons/icons';
import type { ComponentProps } from 'react';
import { Icon } from '#/views/art/Icon';
import styles from './InlineLinkButton.module.css';

/** A short text with an arrow, such as "See all". */
export const InlineLinkButton = ({
  children,
  className = '',
  ...button
}: ComponentProps<'button'>) => (
  <button {...button} type="button" className={`${styles.button} ${className}`}>
    {children}
    <Icon icon={chevronForward} flipRtl />
  </button>
);
