import { Observable } from '#/core/observable';

/** Taken for something that was being written when the phone ended the app. */
export const restoredPhoto = new Observable<string | undefined>(undefined);

/** Waits for it, and takes it for one text only. */
export async function waitForRestoredPhoto(): Promise<string> {
  await restoredPhoto.waitUntil(Boolean);
  const path = restoredPhoto.value as string;
  restoredPhoto.set(undefined);
  return path;
}
