import type { Done } from '#/core/changes/change';
import { appNavigator } from './appNavigator';

type Telling = 'showToast' | 'showSuccessSnackBar' | 'showNeutralSnackBar';

/** What mostly follows once a change is made: `useChange(sharing, { done: tellAndClose(close) })`. */
export const tellAndClose =
  (close: () => unknown, telling: Telling = 'showToast') =>
  ({ message }: Done) => {
    close();
    appNavigator()[telling](message);
  };
