import type { PageProps } from '#/navigation/pages/pageTable';
import { WishboardView } from './WishboardView';

/** Where colleagues congratulate somebody together, on one day. */
export function WishPage({ event, dateInfo, userId, close }: PageProps<'wishesScreen'>) {
  return <WishboardView steps={[event, dateInfo, userId]} close={close} />;
}
