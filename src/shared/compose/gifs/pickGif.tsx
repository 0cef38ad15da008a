import { openSheet } from '#/navigation/openSheet';
import { GifSearchSheet } from './GifSearchSheet';

/** Opens a sheet to choose a GIF. Gives its address, or nothing when the sheet is closed. */
export const pickGif = () => openSheet<string>((close) => <GifSearchSheet onGifPicked={close} />);
