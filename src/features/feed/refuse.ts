import { text } from '#/messages/text';
import { appNavigator } from '#/navigation/appNavigator';

/** Tells the user why the service has not done what they asked for, for long enough to be read. */
export function refuse(reason: string): void {
  appNavigator().showErrorSnackBar(reason || text('something_went_wrong'), 4000);
}
