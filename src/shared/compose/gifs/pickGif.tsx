import { openSheet } from '#/navigation/openSheet';
import { GifSearchSheet } from './GifSearchSheet';

/** Lets somebody choose a GIF in a sheet; gives its address, or nothing when the sheet is closed. */
export const pickGif = () => openSheet<string>((close) => <GifSearchSheet onGifPicked={close} />);
