import { preferences } from '#/core/preferences/preferences';
import { CommonBloc } from '#/core/state/commonBloc';
import { appNavigator } from '../appNavigator';
import { failureQueue } from '../failureDisplay';

/** Creates a page of a signed-in user for tests. Errors are shown as in the app. */
export function createTestPage(): CommonBloc {
  void preferences().set('isLoggedIn', true);
  const page = new CommonBloc();
  failureQueue().watch(page);
  return page;
}

export function confirmOpenDialog(): void {
  const dialog = appNavigator().popups.top;
  if (!dialog || !('onPositivePressed' in dialog.info)) throw new Error('No question is open');
  dialog.info.onPositivePressed?.();
  appNavigator().popups.handleClosed(dialog);
}
