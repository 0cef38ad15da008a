import { Capacitor } from '@capacitor/core';
import type { InAppBrowserPlugin } from '@capgo/capacitor-inappbrowser';
import { createQueue } from './createQueue';
import { nativePlugin } from './nativePlugin';

/**
 * Runs calls for native web views one at a time. iOS would close a view that opens while another
 * one is closing.
 */
export const runInOrder = createQueue();

/** iOS fades views in and out for 300 ms. The rest is a margin for slow devices. */
const FADE_MS = 500;

/**
 * Delays the next calls of `runInOrder` until a native web view has faded in or out. During the
 * fade, iOS ignores calls to close a view, and closes a new view together with the old one. The
 * plugin doesn't report the end of the fade.
 */
export function awaitFade(): void {
  if (Capacitor.getPlatform() !== 'ios') return;
  void runInOrder(() => new Promise((resolve) => setTimeout(resolve, FADE_MS)));
}

let closeCurrentOverlay = () => {};

/**
 * Registers the native web page that covers the app, and closes the previous one. `close` is called
 * when something else has to cover the app.
 */
export function registerOverlay(close: () => void): void {
  closeCurrentOverlay();
  closeCurrentOverlay = close;
}

/**
 * Opens native screens such as the camera. iOS can't open them while a native web view is open, and
 * reports no error.
 */
export async function openWithoutOverlay<T>(open: () => Promise<T>): Promise<T> {
  if (Capacitor.getPlatform() !== 'ios') return open();
  closeCurrentOverlay();
  await runInOrder(async () => {});
  return open();
}

/**
 * Closes native web views that are left after a reload of the app. iOS may reload an app in the
 * background to free memory, but keeps these views. They would cover the app, and nothing could
 * close them.
 */
export function closeOrphanedWebPages(): Promise<void> {
  return runInOrder(async () => {
    const plugin = nativePlugin<InAppBrowserPlugin>('CapgoInAppBrowser');
    // Android keeps no such views, and `close` would bring the app to the foreground.
    if (!plugin || Capacitor.getPlatform() !== 'ios') return;
    const closeTop = () => plugin.close({ isAnimated: false });
    const isClosed = () =>
      closeTop().then(
        () => true,
        () => false,
      );
    while (await isClosed());
  });
}
