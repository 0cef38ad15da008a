import type { MessageKey } from '#/messages/table';
import { text } from '#/messages/text';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';

/** What is deleted is gone for everybody, so the user says twice that they mean it. */
export function confirmDeletion(title: MessageKey, message: MessageKey, remove: () => void): void {
  const question = AppPopupInfo.alertDialog({
    title: text(title),
    message: text(message),
    mainButtonTitle: text('yes'),
    mainButtonColor: '#cf2a2a',
    secondButtonTitle: text('no'),
    onPositivePressed: remove,
  });
  void appNavigator().showDialog(question);
}
