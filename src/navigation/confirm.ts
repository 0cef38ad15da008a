import { text } from '#/messages/text';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from './appNavigator';

/** Fills the button with which something is gone for good. */
export const DESTRUCTIVE_COLOR = '#cf2a2a';

interface ConfirmOptions {
  readonly title: string;
  readonly message?: string;
  /** The button that agrees. */
  readonly mainButtonTitle: string;
  /** "Cancel" unless told otherwise. */
  readonly secondButtonTitle?: string;
  readonly mainButtonColor?: string;
  /** Asks in a sheet instead of a dialog. */
  readonly inSheet?: boolean;
}

/** Asks a question with two buttons: `if (await confirm({ … })) remove();` */
export async function confirm({ inSheet = false, ...asked }: ConfirmOptions): Promise<boolean> {
  const options = { secondButtonTitle: text('cancel'), ...asked };
  let isConfirmed = false;
  const onPositivePressed = () => {
    isConfirmed = true;
  };
  if (inSheet) {
    const sheet = AppPopupInfo.alert({ ...options, onPositivePressed });
    await appNavigator().showBottomSheet(sheet).closed;
  } else {
    await appNavigator().showDialog(AppPopupInfo.alertDialog({ ...options, onPositivePressed }));
  }
  return isConfirmed;
}
