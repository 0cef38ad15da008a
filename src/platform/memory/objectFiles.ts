/*
 * Keeps bytes in a map, where a second `put` with the same id replaces the first.
 */
import type { ObjectFiles } from '../objectFiles';

export function memoryObjectFiles(): ObjectFiles {
  const objects = new Map<number, Uint8Array>();
  return {
    list: async () => [...objects.values()],
    put: async (id, bytes) => void objects.set(id, bytes),
    clear: async () => objects.clear(),
  };
}
