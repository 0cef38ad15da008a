import type { SubmissionResult } from '#/core/outbox/submission';
import { appNavigator } from './appNavigator';

type MessageMethod = 'showToast' | 'showSuccessSnackBar' | 'showNeutralSnackBar';

/**
 * Closes the page and shows the message of the result: `useSubmission(newPost, { onSuccess:
 * showMessageAndClose(close) })`.
 */
export const showMessageAndClose =
  (close: () => unknown, method: MessageMethod = 'showToast') =>
  ({ message }: SubmissionResult) => {
    close();
    appNavigator()[method](message);
  };
