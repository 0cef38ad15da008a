import { AppPopupInfo } from '#/models/navigation';
import type { ComposeNavigator } from '../composeNavigator';
import { GifSearchSheet } from './GifSearchSheet';

/** Lets somebody choose a GIF in a sheet; gives its address, or nothing when the sheet is closed. */
export function pickGif(navigator: ComposeNavigator): Promise<string | undefined> {
  const childWidget = <GifSearchSheet onGifPicked={(address) => navigator.pop(address)} />;
  return navigator.showBottomSheet(
    AppPopupInfo.commonBottomDetailsSheet({ childWidget, isTopBarShowing: true }),
  );
}
