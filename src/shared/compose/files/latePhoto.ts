import { Observable } from '#/core/observable';

/** Taken for something that was being written when the phone ended the app. */
export const latePhoto = new Observable<string | undefined>(undefined);

/** Waits for it, and takes it for one text only. */
export async function takeLatePhoto(): Promise<string> {
  await latePhoto.until(Boolean);
  const path = latePhoto.value as string;
  latePhoto.set(undefined);
  return path;
}
