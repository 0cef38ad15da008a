import type { ComponentProps } from 'react';
import { LoadingButton } from '#/views/input/LoadingButton';
import styles from './BarButton.module.css';

type BarButtonProps = Omit<ComponentProps<typeof LoadingButton>, 'isLoading'> & {
  readonly isLoading?: boolean;
};

/** The main action of a page at the end of its bar, such as "Next" or "Publish". */
export function BarButton({ isLoading = false, ...button }: BarButtonProps) {
  return <LoadingButton fill="solid" isLoading={isLoading} {...button} className={styles.button} />;
}
