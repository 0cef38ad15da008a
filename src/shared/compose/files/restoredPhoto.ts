import { Observable } from '#/core/observable';

/** A photo that was taken for a draft while the operating system killed the app. */
export const restoredPhoto = new Observable<string | undefined>(undefined);

/** Waits for the restored photo. Removes it, so that only one draft receives it. */
export async function waitForRestoredPhoto(): Promise<string> {
  await restoredPhoto.waitUntil(Boolean);
  const path = restoredPhoto.value as string;
  restoredPhoto.set(undefined);
  return path;
}
