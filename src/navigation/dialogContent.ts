import { text } from '#/messages/text';
import { type AppPopupInfo, AppRouteInfo } from '#/models/navigation';
import type { PopupDialogAction } from '#/views/popup/PopupDialogView';
import { appNavigator } from './appNavigator';

interface DialogContent {
  readonly title?: string;
  readonly message: string;
  readonly actions: readonly PopupDialogAction[];
}

/** Returns the texts and buttons of a dialog. */
export function dialogContent(info: AppPopupInfo): DialogContent {
  switch (info.variant) {
    case 'confirmDialog':
      return { message: info.message, actions: [{ label: text('ok'), action: info.onPressed }] };
    case 'alertDialog':
      return {
        title: info.title,
        message: info.message,
        // As in sheets, the confirming button is at the bottom.
        actions: [
          ...(info.secondButtonTitle ? [{ label: info.secondButtonTitle }] : []),
          {
            label: info.mainButtonTitle ?? text('ok'),
            color: info.mainButtonColor ?? 'var(--accent)',
            action: info.onPositivePressed,
          },
        ],
      };
    case 'requiredLoginDialog':
      return {
        title: text('login'),
        message: text('login'),
        actions: [
          { label: text('cancel') },
          { label: text('login'), action: () => appNavigator().push(AppRouteInfo.login()) },
        ],
      };
    default:
      throw new TypeError(`${info.variant} is a sheet`);
  }
}
