import { IonIcon } from '@ionic/react';
import type { ComponentProps } from 'react';

/** An icon that accompanies a name, so that screen readers pass over it. */
export function Icon(props: ComponentProps<typeof IonIcon>) {
  return <IonIcon aria-hidden="true" {...props} />;
}
