import type { ComponentProps } from 'react';
import { LoadingButton } from '#/views/input/LoadingButton';
import styles from './BarButton.module.css';

type BarButtonProps = Omit<ComponentProps<typeof LoadingButton>, 'isLoading'> & {
  /** The work that it has set off is not over yet. */
  readonly isLoading?: boolean;
};

/** What a page is there for, filled at the end of its bar: "Next", "Publish". */
export function BarButton({ isLoading = false, ...button }: BarButtonProps) {
  return <LoadingButton fill="solid" isLoading={isLoading} {...button} className={styles.button} />;
}
