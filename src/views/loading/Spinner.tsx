import { IonSpinner } from '@ionic/react';
import { type ComponentProps, useCallback, useState } from 'react';
import { observeVisibility } from './observeVisibility';

type SpinnerProps = Pick<
  ComponentProps<typeof IonSpinner>,
  'className' | 'color' | 'aria-label' | 'aria-hidden'
>;

/** A spinner that pauses while it is off the screen. */
export function Spinner(look: SpinnerProps) {
  const [isSeen, setSeen] = useState(true);
  const watch = useCallback(
    (spinner: HTMLElement | null) => (spinner ? observeVisibility(spinner, setSeen) : undefined),
    [],
  );
  return <IonSpinner {...look} ref={watch} name="crescent" paused={!isSeen} />;
}
