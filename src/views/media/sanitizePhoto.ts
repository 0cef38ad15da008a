/** Larger photos would need too much memory. */
const MAX_PIXELS = 65_000_000;
/** The limit for animated pictures is lower, because browsers decode each frame. */
const MAX_ANIMATED_PIXELS = 4_000_000;

/**
 * JPEG, PNG, GIF, WebP and BMP. AVIF isn't allowed, because decoding a file with many parts takes
 * quadratic time. iOS uploads its photos as JPEG.
 */
const allowedFormats = /^(\xff\xd8|\x89PNG|GIF8|RIFF.{4}WEBP|BM)/s;

/**
 * The maximum number of frames. To show one frame, browsers may have to decode all previous ones.
 */
const MAX_FRAMES = 1_000;
/** Marks the start of a frame in GIF, PNG and WebP files. */
const frameStart = /!\xf9|fcTL|ANMF/;
/** Bytes to scan at once. The page can respond to the user in between. */
const CHUNK_SIZE = 1_000_000;

/**
 * Chunks that a PNG file may have before its pixels. Others contain animations, or comments of any
 * length.
 */
const allowedPngChunks = ['IHDR', 'PLTE', 'tRNS', 'sRGB', 'gAMA', 'cHRM', 'iCCP'];
const animationChunks = ['acTL', 'fcTL'];
/** Chunks are compressed, so a few kB can expand to more than the memory holds. */
const MAX_CHUNK_LENGTH = 20_000;
const MAX_HEADER_LENGTH = 1_000_000;

/**
 * Checks a photo before an `<img>` shows it, and removes dangerous parts. Throws if the photo is
 * too large.
 */
export async function sanitizePhoto(file: Blob): Promise<Blob> {
  const start = new Uint8Array(await file.slice(0, 30).arrayBuffer());
  const header = String.fromCharCode(...start);
  if (!allowedFormats.test(header)) throw new TypeError('This kind of picture does not show');
  const photo = header.startsWith('\x89PNG') ? await sanitizePng(file) : file;
  const isAnimated =
    header.startsWith('GIF') || (header.includes('VP8X') && ((start[20] ?? 0) & 2) > 0);
  // Count the frames first. To determine the size, browsers read all of them.
  const isTooLong = await hasManyFrames(photo);
  if (isTooLong || (await countPixels(photo)) > (isAnimated ? MAX_ANIMATED_PIXELS : MAX_PIXELS)) {
    throw new TypeError('The picture is too large');
  }
  return photo;
}

async function hasManyFrames(photo: Blob): Promise<boolean> {
  let frames = 0;
  for (let start = 0; start < photo.size; start += CHUNK_SIZE) {
    const chunk = await photo.slice(start, start + CHUNK_SIZE).arrayBuffer();
    frames += new TextDecoder('latin1').decode(chunk).split(frameStart).length - 1;
  }
  return frames > MAX_FRAMES;
}

async function sanitizePng(file: Blob): Promise<Blob> {
  const bytes = new DataView(await file.slice(0, MAX_HEADER_LENGTH).arrayBuffer());
  const canBeAnimated = bytes.getUint32(16) * bytes.getUint32(20) <= MAX_ANIMATED_PIXELS;
  const allowedChunks = new Set([...allowedPngChunks, ...(canBeAnimated ? animationChunks : [])]);
  const parts = [file.slice(0, 8)];
  for (let start = 8; start + 8 <= bytes.byteLength; ) {
    const name = String.fromCharCode(...new Uint8Array(bytes.buffer, start + 4, 4));
    if (name === 'IDAT') return new Blob([...parts, file.slice(start)], { type: file.type });
    const end = start + 12 + bytes.getUint32(start);
    // Keep only the first chunk of each type.
    if (allowedChunks.delete(name) && end - start < MAX_CHUNK_LENGTH)
      parts.push(file.slice(start, end));
    start = end;
  }
  return file.slice(0, 0);
}

/**
 * Reads the size of a photo. Browsers don't decode the pixels of an `<img>` outside the document.
 */
function countPixels(photo: Blob): Promise<number> {
  const image = new Image();
  image.src = URL.createObjectURL(photo);
  return new Promise<number>((resolve, reject) => {
    image.onload = () => resolve(image.naturalWidth * image.naturalHeight);
    image.onerror = () => reject(new TypeError('This is no picture'));
  }).finally(() => URL.revokeObjectURL(image.src));
}
