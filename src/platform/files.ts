import { Capacitor } from '@capacitor/core';

/**
 * Files on this device go by their path: an address that can be fetched and shown in a picture, and
 * that ends in "/" and the file's name, on phones and in browsers alike.
 */
export function getFileName(path: string): string {
  const name = path.slice(path.lastIndexOf('/') + 1);
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

/** A file's name as far as its ending, which tells the kind. */
export const removeExtension = (name: string) => name.replace(/\.[^.]*$/, '');

const fetchFile = (path: string) => fetch(path.replace(/#.*/, ''));

export const readFile = async (path: string): Promise<Blob> => (await fetchFile(path)).blob();

/** In bytes. Browsers know it without reading the file, and could not read one of several gigabytes. */
export async function getFileSize(path: string): Promise<number> {
  const file = await fetchFile(path);
  const size = file.headers.get('content-length');
  if (size === null) return (await file.blob()).size;
  await file.body?.cancel();
  return Number(size);
}

/** Gives content in memory a path. */
export function createFilePath(content: Blob, name: string): string {
  return appendFileName(URL.createObjectURL(content), name);
}

/** The path of a file that a phone's plugin names by its place, which on Android is often a number. */
export function pathFromPluginUri(place: string, name: string): string {
  return appendFileName(Capacitor.convertFileSrc(place), name);
}

/** What is read is the part before "#". */
const appendFileName = (address: string, name: string) => `${address}#/${encodeURIComponent(name)}`;

/** Pickers report a closed dialog as an error; to the app it is a choice of nothing. */
export async function defaultIfCancelled<T>(choice: Promise<T>, nothing: T): Promise<T> {
  try {
    return await choice;
  } catch (error) {
    if (/cancel/i.test(String((error as Error)?.message ?? error))) return nothing;
    throw error;
  }
}

/** The form in which plugins take content: text that starts with "data:". */
export function toDataUrl(content: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
}
