import type { PageProps } from '#/navigation/pages/pageTable';
import { AdjustCoOwnerPoints } from './AdjustCoOwnerPoints';
import { FillBudget } from './FillBudget';

/** Adds points to a budget, or adjusts the share of a co-owner. */
export const AddPointsPage = (page: PageProps<'addPointsPage'>) =>
  page.entityId ? <AdjustCoOwnerPoints {...page} /> : <FillBudget {...page} />;
