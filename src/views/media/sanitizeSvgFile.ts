import { sanitizeSvg } from './sanitizeSvg';

/** Larger files would take too long to parse. */
const MAX_SVG_BYTES = 100_000;

/**
 * Sanitizes an SVG for an `<img>`. Browsers render it on the main thread, and a few lines of SVG
 * can block that for minutes.
 */
export async function sanitizeSvgFile(file: Blob): Promise<Blob> {
  if (file.size > MAX_SVG_BYTES) throw new TypeError('The picture is too large');
  return new Blob([sanitizeSvg(await decodeSvgText(file))], { type: 'image/svg+xml' });
}

/**
 * Decodes a file with the encoding that it declares. The default is UTF-8 for SVG files and Latin-1
 * for all others, as on the web.
 */
async function decodeSvgText(file: Blob): Promise<string> {
  const defaultEncoding = file.type.startsWith('image/svg') ? 'utf-8' : 'iso-8859-1';
  const bytes = new Uint8Array(await file.arrayBuffer());
  const start = String.fromCharCode(...bytes.subarray(0, 200));
  const bomEncoding = { '\xff\xfe': 'utf-16le', '\xfe\xff': 'utf-16be' }[start.slice(0, 2)];
  const declaredEncoding =
    /charset="?([\w-]+)/i.exec(file.type) ?? /^[^>]*\sencoding=["']([\w-]+)/.exec(start);
  try {
    return new TextDecoder(bomEncoding ?? declaredEncoding?.[1] ?? defaultEncoding).decode(bytes);
  } catch {
    return new TextDecoder(defaultEncoding).decode(bytes);
  }
}
