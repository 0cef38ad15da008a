import type { PageProps } from '#/navigation/pages/pageTable';
import { AdjustCoOwnerPoints } from './AdjustCoOwnerPoints';
import { FillBudget } from './FillBudget';

/** Moves points into a budget, or between it and the part that a co-owner has. */
export const AddPointsPage = (page: PageProps<'addPointsPage'>) =>
  page.entityId ? <AdjustCoOwnerPoints {...page} /> : <FillBudget {...page} />;
