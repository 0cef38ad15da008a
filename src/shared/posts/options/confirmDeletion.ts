import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { confirm, DESTRUCTIVE_COLOR } from '#/navigation/confirm';

/** Asks the user to confirm, because deleted posts and comments are gone for everybody. */
export const confirmDeletion = (title: MessageKey, message: MessageKey): Promise<boolean> =>
  confirm({
    title: text(title),
    message: text(message),
    mainButtonTitle: text('yes'),
    mainButtonColor: DESTRUCTIVE_COLOR,
    secondButtonTitle: text('no'),
  });
