import type { MessageKey } from '#/messages/messageTable';
import { text } from '#/messages/text';
import { confirm, DESTRUCTIVE_COLOR } from '#/navigation/confirm';

/** What is deleted is gone for everybody, so the user says twice that they mean it. */
export const confirmDeletion = (title: MessageKey, message: MessageKey): Promise<boolean> =>
  confirm({
    title: text(title),
    message: text(message),
    mainButtonTitle: text('yes'),
    mainButtonColor: DESTRUCTIVE_COLOR,
    secondButtonTitle: text('no'),
  });
