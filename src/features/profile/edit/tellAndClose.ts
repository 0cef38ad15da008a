import type { Done } from '#/core/changes/change';
import { appNavigator } from '#/navigation/appNavigator';

/** What follows once a part of the profile is saved. Every view of it has the news already. */
export const tellAndClose =
  (close: () => void) =>
  ({ message }: Done) => {
    close();
    appNavigator().showSuccessSnackBar(message);
  };
