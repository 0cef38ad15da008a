import type { ComponentProps } from 'react';
import { WorkButton } from '#/views/input/WorkButton';
import styles from './BarButton.module.css';

type BarButtonProps = Omit<ComponentProps<typeof WorkButton>, 'isRunning'> & {
  /** The work that it has set off is not over yet. */
  readonly isRunning?: boolean;
};

/** What a page is there for, filled at the end of its bar: "Next", "Publish". */
export function BarButton({ isRunning = false, ...button }: BarButtonProps) {
  return <WorkButton fill="solid" isRunning={isRunning} {...button} className={styles.button} />;
}
