/** More than a phone's screen has many times over. */
const MAX_PIXELS = 65_000_000;
/** The same for a picture that moves: each of its frames is worked out anew. */
const MAX_ANIMATED_PIXELS = 4_000_000;

/**
 * JPEG, PNG, GIF, WebP and BMP. An AVIF picture may have parts without number, each of which a browser looks
 * up among all others, and photos of iPhones are sent as JPEG.
 */
const allowedFormats = /^(\xff\xd8|\x89PNG|GIF8|RIFF.{4}WEBP|BM)/s;

/** Some frames need all those before them. */
const MAX_FRAMES = 1_000;
/** What begins one in a GIF, PNG or WebP picture. */
const frameStart = /!\xf9|fcTL|ANMF/;
/** As much of a file as is read before the page may go on. */
const CHUNK_SIZE = 1_000_000;

/** What may stand before the points of a PNG file. Of the rest, some move it and some are notes of any length. */
const requiredPngChunks = ['IHDR', 'PLTE', 'tRNS', 'sRGB', 'gAMA', 'cHRM', 'iCCP'];
const animationChunks = ['acTL', 'fcTL'];
/** They are packed: a few kB could stand for more than the memory holds. */
const MAX_CHUNK_LENGTH = 20_000;
const MAX_HEADER_LENGTH = 1_000_000;

/** A picture that is no drawing, as an `<img>` may have it. One that is too large fails. */
export async function sanitizePhoto(file: Blob): Promise<Blob> {
  const start = new Uint8Array(await file.slice(0, 30).arrayBuffer());
  const kind = String.fromCharCode(...start);
  if (!allowedFormats.test(kind)) throw new TypeError('This kind of picture does not show');
  const photo = kind.startsWith('\x89PNG') ? await sanitizePng(file) : file;
  const mayMove = kind.startsWith('GIF') || (kind.includes('VP8X') && ((start[20] ?? 0) & 2) > 0);
  // Even its size is told only after a look at all frames.
  const isTooLong = await hasManyFrames(photo);
  if (isTooLong || (await countPixels(photo)) > (mayMove ? MAX_ANIMATED_PIXELS : MAX_PIXELS)) {
    throw new TypeError('The picture is too large');
  }
  return photo;
}

async function hasManyFrames(photo: Blob): Promise<boolean> {
  let frames = 0;
  for (let start = 0; start < photo.size; start += CHUNK_SIZE) {
    const piece = await photo.slice(start, start + CHUNK_SIZE).arrayBuffer();
    frames += new TextDecoder('latin1').decode(piece).split(frameStart).length - 1;
  }
  return frames > MAX_FRAMES;
}

async function sanitizePng(file: Blob): Promise<Blob> {
  const bytes = new DataView(await file.slice(0, MAX_HEADER_LENGTH).arrayBuffer());
  const mayMove = bytes.getUint32(16) * bytes.getUint32(20) <= MAX_ANIMATED_PIXELS;
  const keptChunks = new Set([...requiredPngChunks, ...(mayMove ? animationChunks : [])]);
  const parts = [file.slice(0, 8)];
  for (let start = 8; start + 8 <= bytes.byteLength; ) {
    const name = String.fromCharCode(...new Uint8Array(bytes.buffer, start + 4, 4));
    if (name === 'IDAT') return new Blob([...parts, file.slice(start)], { type: file.type });
    const end = start + 12 + bytes.getUint32(start);
    // Each of them counts once.
    if (keptChunks.delete(name) && end - start < MAX_CHUNK_LENGTH)
      parts.push(file.slice(start, end));
    start = end;
  }
  return file.slice(0, 0);
}

/** An `<img>` that stands on no page reads no more of a picture than its size. */
function countPixels(photo: Blob): Promise<number> {
  const image = new Image();
  image.src = URL.createObjectURL(photo);
  return new Promise<number>((resolve, reject) => {
    image.onload = () => resolve(image.naturalWidth * image.naturalHeight);
    image.onerror = () => reject(new TypeError('This is no picture'));
  }).finally(() => URL.revokeObjectURL(image.src));
}
