import type { PageProps } from '#/navigation/pages/pageTable';
import { WishboardView } from './WishboardView';

/** The wishboard of a colleague's birthday or anniversary. */
export function WishPage({ event, dateInfo, userId, close }: PageProps<'wishesScreen'>) {
  return <WishboardView steps={[event, dateInfo, userId]} close={close} />;
}
