import { createFilePath, getFileName, readFile, removeExtension } from './files';

interface Limits {
  readonly longSide: number;
  readonly shortSide: number;
  /** From 0 to 100. */
  readonly quality: number;
}

/**
 * Returns the path of a smaller JPEG copy, named like the original with "_" in front. Returns
 * `undefined` if the browser can't decode the picture.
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
  const copy = await encodeJpeg(canvas, limits.quality);
  return copy ? createFilePath(copy, `_${removeExtension(getFileName(path))}.jpg`) : undefined;
}

/** Encodes a canvas as JPEG. Transparent areas become white, because JPEG would make them black. */
export function encodeJpeg(canvas: HTMLCanvasElement, quality: number): Promise<Blob | null> {
  const context = canvas.getContext('2d');
  if (context) {
    context.globalCompositeOperation = 'destination-over';
    context.fillStyle = 'white';
    context.fillRect(0, 0, canvas.width, canvas.height);
  }
  return new Promise((resolve) => canvas.toBlob(resolve, 'image/jpeg', quality / 100));
}
