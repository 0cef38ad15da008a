import type { Done } from '#/core/changes/change';
import { appNavigator } from '#/navigation/appNavigator';
import type { Close } from '#/navigation/pages/pageTable';

/** What follows once points have moved: the page below has the new balance already. */
export const tellAndClose =
  (close: Close<true>) =>
  ({ message }: Done) => {
    close(true);
    appNavigator().showSuccessSnackBar(message);
  };
