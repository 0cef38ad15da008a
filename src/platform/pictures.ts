import { createFilePath, getFileName, readFile, removeExtension } from './files';

interface Limits {
  readonly longSide: number;
  readonly shortSide: number;
  /** Up to 100. */
  readonly quality: number;
}

/**
 * A smaller copy of a picture as JPEG, under the same name behind "_". Nothing where this device
 * can't read the picture.
 */
export async function compressPicture(path: string, limits: Limits): Promise<string | undefined> {
  const picture = await createImageBitmap(await readFile(path)).catch(() => undefined);
  if (!picture) return undefined;
  const { width, height } = picture;
  const scale = Math.min(
    1,
    limits.longSide / Math.max(width, height),
    limits.shortSide / Math.min(width, height),
  );
  const canvas = document.createElement('canvas');
  canvas.width = Math.round(width * scale);
  canvas.height = Math.round(height * scale);
  canvas.getContext('2d')?.drawImage(picture, 0, 0, canvas.width, canvas.height);
  picture.close();
  const copy = await jpegOf(canvas, limits.quality);
  return copy ? createFilePath(copy, `_${removeExtension(getFileName(path))}.jpg`) : undefined;
}

/** What is transparent in the picture becomes white: JPEG would have it black. */
export function jpegOf(canvas: HTMLCanvasElement, quality: number): Promise<Blob | null> {
  const context = canvas.getContext('2d');
  if (context) {
    context.globalCompositeOperation = 'destination-over';
    context.fillStyle = 'white';
    context.fillRect(0, 0, canvas.width, canvas.height);
  }
  return new Promise((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality / 100));
}
