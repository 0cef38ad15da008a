import type { SubmissionResult } from '#/core/outbox/submission';
import { appNavigator } from './appNavigator';

type MessageMethod = 'showToast' | 'showSuccessSnackBar' | 'showNeutralSnackBar';

/** What mostly follows once a change is made: `useSubmission(sharing, { done: showMessageAndClose(close) })`. */
export const showMessageAndClose =
  (close: () => unknown, method: MessageMethod = 'showToast') =>
  ({ message }: SubmissionResult) => {
    close();
    appNavigator()[method](message);
  };
