import { text } from '#/messages/text';
import { AppPopupInfo } from '#/models/navigation';
import { appNavigator } from './appNavigator';

export const DESTRUCTIVE_COLOR = '#cf2a2a';

interface ConfirmOptions {
  readonly title: string;
  readonly message?: string;
  /** The text of the button that confirms. */
  readonly mainButtonTitle: string;
  /** The label of the button that cancels. Defaults to "Cancel". */
  readonly secondButtonTitle?: string;
  readonly mainButtonColor?: string;
  readonly inSheet?: boolean;
}

/** Asks the user to confirm an action: `if (await confirm({ … })) remove();` */
export async function confirm({ inSheet = false, ...content }: ConfirmOptions): Promise<boolean> {
  const options = { secondButtonTitle: text('cancel'), ...content };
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
