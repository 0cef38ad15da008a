import { plainDrawing } from './plainDrawing';

/** Larger files would take too long to read. */
const MOST_BYTES = 100_000;

/**
 * A vector picture as an `<img>` may have it; nothing where the file is something else. An `<img>` draws
 * in the app's own time, and a few lines are enough to keep it busy for minutes.
 */
export async function asVector(file: Blob): Promise<Blob | undefined> {
  const start = await file.slice(0, 64).text();
  const isNamed = file.type.startsWith('image/svg');
  if (file.size > MOST_BYTES || (!isNamed && !/^\s*</.test(start))) return undefined;
  const drawing = plainDrawing(await textOf(file, isNamed ? 'utf-8' : 'iso-8859-1'));
  return drawing ? new Blob([drawing], { type: 'image/svg+xml' }) : undefined;
}

/**
 * Text without a character set is Latin-1, as it always was on the web. A vector picture says in its first
 * line, if at all, how it is written.
 */
async function textOf(file: Blob, otherwise: string): Promise<string> {
  const bytes = new Uint8Array(await file.arrayBuffer());
  const start = String.fromCharCode(...bytes.subarray(0, 200));
  const marked = { '\xff\xfe': 'utf-16le', '\xfe\xff': 'utf-16be' }[start.slice(0, 2)];
  const said = /charset="?([\w-]+)/i.exec(file.type) ?? /^[^>]*\sencoding=["']([\w-]+)/.exec(start);
  try {
    return new TextDecoder(marked ?? said?.[1] ?? otherwise).decode(bytes);
  } catch {
    return new TextDecoder(otherwise).decode(bytes);
  }
}
