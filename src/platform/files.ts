import { Capacitor } from '@capacitor/core';

/**
 * Returns the name of a file. File paths are URLs that `fetch` and `<img>` can load. They end in
 * "/" and the file's name.
 */
export function getFileName(path: string): string {
  const name = path.slice(path.lastIndexOf('/') + 1);
  try {
    return decodeURIComponent(name);
  } catch {
    return name;
  }
}

export const removeExtension = (name: string) => name.replace(/\.[^.]*$/, '');

const fetchFile = (path: string) => fetch(path.replace(/#.*/, ''));

export const readFile = async (path: string): Promise<Blob> => (await fetchFile(path)).blob();

/**
 * Returns the size in bytes. Reads the file only if the browser doesn't report its size, because
 * files can have several gigabytes.
 */
export async function getFileSize(path: string): Promise<number> {
  const file = await fetchFile(path);
  const size = file.headers.get('content-length');
  if (size === null) return (await file.blob()).size;
  await file.body?.cancel();
  return Number(size);
}

export function createFilePath(content: Blob, name: string): string {
  return appendFileName(URL.createObjectURL(content), name);
}

/**
 * Copies a file that belongs to a plugin. Phones may delete the plugin's file, or replace it with
 * another one.
 */
export const copyToMemory = async (path: string): Promise<string> =>
  createFilePath(await readFile(path), getFileName(path));

/**
 * Creates the path of a file from a plugin's URI. On Android, the URI often ends in a number
 * instead of a name.
 */
export function pathFromPluginUri(uri: string, name: string): string {
  return appendFileName(Capacitor.convertFileSrc(uri), name);
}

/** Appends the name as a fragment, which isn't part of the file's location. */
const appendFileName = (url: string, name: string) => `${url}#/${encodeURIComponent(name)}`;

/** Returns the default if the user cancelled the dialog. Plugins report this as an error. */
export async function defaultIfCancelled<T>(selection: Promise<T>, defaultValue: T): Promise<T> {
  try {
    return await selection;
  } catch (error) {
    if (/cancel/i.test(String((error as Error)?.message ?? error))) return defaultValue;
    throw error;
  }
}

export function toDataUrl(content: Blob): Promise<string> {
  return new Promise((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(reader.result as string);
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(content);
  });
}

/** Encodes a file as Base64. With large files, `toBase64` would freeze the page for seconds. */
export async function fileToBase64(content: Blob): Promise<string> {
  const [, data = ''] = (await toDataUrl(content)).split(',');
  return data;
}
