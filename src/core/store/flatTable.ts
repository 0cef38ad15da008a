/**
 * The value of a slot in a FlatBuffers table. This file only supports what the object store needs:
 * one table with 64-bit integers and strings.
 */
export type SlotValue = number | string | undefined;

const vtable = 4;
const alignPosition = (position: number, to: number) => Math.ceil(position / to) * to;

/** Encodes a table. Missing values are left out, but not 0 and empty strings. */
export function writeTable(slots: readonly SlotValue[]): Uint8Array<ArrayBuffer> {
  const vtableSize = 4 + 2 * slots.length;
  // Integers must be aligned to 8 bytes. So each value gets 8 bytes, after the first 4 bytes of the
  // table.
  const table = alignPosition(vtable + vtableSize + 4, 8) - 4;
  const tableSize = 4 + 8 * slots.filter((value) => value !== undefined).length;
  const texts = slots.map((value) =>
    typeof value === 'string' ? new TextEncoder().encode(value) : undefined,
  );

  const size = texts.reduce((end, text) => end + serializedTextSize(text), table + tableSize);
  const bytes = new Uint8Array(size);
  const view = new DataView(bytes.buffer);
  view.setUint32(0, table, true);
  view.setUint16(vtable, vtableSize, true);
  view.setUint16(vtable + 2, tableSize, true);
  view.setInt32(table, table - vtable, true);

  let position = table + 4;
  let textPosition = table + tableSize;
  slots.forEach((value, slot) => {
    if (value === undefined) return;
    view.setUint16(vtable + 4 + 2 * slot, position - table, true);
    const text = texts[slot];
    if (text) {
      view.setUint32(position, textPosition - position, true);
      view.setUint32(textPosition, text.length, true);
      bytes.set(text, textPosition + 4);
      textPosition += serializedTextSize(text);
    } else view.setBigInt64(position, BigInt(value), true);
    position += 8;
  });
  return bytes;
}

/**
 * Returns the size of an encoded string: its length, its bytes and a zero byte, padded to a
 * multiple of 4.
 */
function serializedTextSize(text: Uint8Array | undefined): number {
  return text ? alignPosition(4 + text.length + 1, 4) : 0;
}

interface TableReader {
  integer(slot: number): number | undefined;
  text(slot: number): string | undefined;
}

/** Decodes a table. Throws if the buffer is damaged. */
export function readTable(bytes: Uint8Array): TableReader {
  const view = new DataView(bytes.buffer, bytes.byteOffset, bytes.byteLength);
  const at = (position: number, size: number) => {
    if (position >= 0 && position + size <= bytes.length) return position;
    throw new RangeError(`No ${size} bytes at position ${position}`);
  };
  const table = view.getUint32(at(0, 4), true);
  const vtable = table - view.getInt32(at(table, 4), true);
  const vtableSize = view.getUint16(at(vtable, 2), true);

  function find(slot: number): number | undefined {
    const entry = 4 + 2 * slot;
    const offset = entry < vtableSize ? view.getUint16(at(vtable + entry, 2), true) : 0;
    return offset ? table + offset : undefined;
  }

  return {
    integer(slot) {
      const position = find(slot);
      return position === undefined ? undefined : Number(view.getBigInt64(at(position, 8), true));
    },
    text(slot) {
      const position = find(slot);
      if (position === undefined) return undefined;
      const start = position + view.getUint32(at(position, 4), true);
      const length = view.getUint32(at(start, 4), true);
      const content = bytes.subarray(at(start + 4, length), start + 4 + length);
      return new TextDecoder('utf-8', { fatal: true, ignoreBOM: true }).decode(content);
    },
  };
}
