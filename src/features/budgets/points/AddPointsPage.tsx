import type { PageProps } from '#/navigation/pages/pageTable';
import { AdjustShare } from './AdjustShare';
import { FillBudget } from './FillBudget';

/** Moves points into a budget, or between it and the part that a co-owner has. */
export const AddPointsPage = (page: PageProps<'addPointsPage'>) =>
  page.entityId ? <AdjustShare {...page} /> : <FillBudget {...page} />;
