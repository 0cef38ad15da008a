/*
 * Shows the wishboard whose id is the only step of its path.
 */
import type { PageProps } from '#/navigation/pages/pageTable';
import { WishboardView } from './WishboardView';

export function WishBoardPage({ wishboardId, close }: PageProps<'wishBoardPage'>) {
  return <WishboardView steps={[wishboardId]} close={close} />;
}
