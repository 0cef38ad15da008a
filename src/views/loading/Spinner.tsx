import { IonSpinner } from '@ionic/react';
import { type ComponentProps, useCallback, useState } from 'react';
import { observeVisibility } from './observeVisibility';

type SpinnerProps = Pick<
  ComponentProps<typeof IonSpinner>,
  'className' | 'color' | 'aria-label' | 'aria-hidden'
>;

/** A spinner that pauses while it is off the screen. */
export function Spinner(props: SpinnerProps) {
  const [isVisible, setVisible] = useState(true);
  const observe = useCallback(
    (spinner: HTMLElement | null) => (spinner ? observeVisibility(spinner, setVisible) : undefined),
    [],
  );
  return <IonSpinner {...props} ref={observe} name="crescent" paused={!isVisible} />;
}
