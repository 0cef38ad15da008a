import { sanitizeSvg } from './sanitizeSvg';

/** Larger files would take too long to read. */
const MAX_SVG_BYTES = 100_000;

/**
 * A vector picture as an `<img>` may have it. An `<img>` draws in the app's own time, and a few lines are
 * enough to keep it busy for minutes.
 */
export async function sanitizeSvgFile(file: Blob): Promise<Blob> {
  if (file.size > MAX_SVG_BYTES) throw new TypeError('The picture is too large');
  return new Blob([sanitizeSvg(await decodeSvgText(file))], { type: 'image/svg+xml' });
}

/**
 * Text without a character set is Latin-1, as it always was on the web. A vector picture says in its first
 * line, if at all, how it is written.
 */
async function decodeSvgText(file: Blob): Promise<string> {
  const otherwise = file.type.startsWith('image/svg') ? 'utf-8' : 'iso-8859-1';
  const bytes = new Uint8Array(await file.arrayBuffer());
  const start = String.fromCharCode(...bytes.subarray(0, 200));
  const highlighted = { '\xff\xfe': 'utf-16le', '\xfe\xff': 'utf-16be' }[start.slice(0, 2)];
  const said = /charset="?([\w-]+)/i.exec(file.type) ?? /^[^>]*\sencoding=["']([\w-]+)/.exec(start);
  try {
    return new TextDecoder(highlighted ?? said?.[1] ?? otherwise).decode(bytes);
  } catch {
    return new TextDecoder(otherwise).decode(bytes);
  }
}
