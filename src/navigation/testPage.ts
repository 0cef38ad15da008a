import { preferences } from '#/core/preferences/preferences';
import { CommonBloc } from '#/core/state/commonBloc';
import { appNavigator } from './appNavigator';
import { failureQueue } from './failureDisplay';

/** For tests: a page of a signed-in user. What fails on it is told as it would be on the screen. */
export function createTestPage(): CommonBloc {
  void preferences().set('isLoggedIn', true);
  const page = new CommonBloc();
  failureQueue().watch(page);
  return page;
}

/** For tests: the user says yes to the question that is open. */
export function confirmOpenDialog(): void {
  const dialog = appNavigator().popups.top;
  if (!dialog || !('onPositivePressed' in dialog.info)) throw new Error('No question is open');
  dialog.info.onPositivePressed?.();
  appNavigator().popups.handleClosed(dialog);
}
