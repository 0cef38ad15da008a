/**
 * How many points a picture has, of the kinds that can move: each of its frames is worked out anew. A file of
 * some hundred kB may have as many as would fill the memory.
 */
export async function pointsIn(file: Blob): Promise<number> {
  const start = new DataView(await file.slice(0, 30).arrayBuffer());
  if (start.byteLength < 30) return 0;
  const kind = start.getUint32(0);
  if (kind === GIF) return start.getUint16(6, true) * start.getUint16(8, true);
  if (kind === PNG) return start.getUint32(16) * start.getUint32(20);
  const isWebp = kind === RIFF && start.getUint32(12) === VP8X;
  // Three bytes each, one less than the side.
  return isWebp
    ? ((start.getUint32(23, true) >>> 8) + 1) * ((start.getUint32(26, true) >>> 8) + 1)
    : 0;
}

const GIF = 0x47494638;
const PNG = 0x89504e47;
const RIFF = 0x52494646;
const VP8X = 0x56503858;
