import { Capacitor } from '@capacitor/core';
import type { InAppBrowserPlugin } from '@capgo/inappbrowser';
import { createQueue } from './createQueue';
import { nativePlugin } from './nativePlugin';

/** A view that opens above the app while another still closes would go with it. */
export const runInOrder = createQueue();

/** The 300 ms for which iOS fades a view in or out, and a margin for slow devices. */
const FADE_MS = 500;

/**
 * Delays the next steps until a view has faded in or out. Meanwhile iOS closes no view, and a view that
 * opens closes together with the old one. The plugin's calls and events don't wait for the end.
 */
export function awaitFade(): void {
  if (Capacitor.getPlatform() !== 'ios') return;
  void runInOrder(() => new Promise((resolve) => setTimeout(resolve, FADE_MS)));
}

let closeCurrentOverlay = () => {};

/** Lays a web page over the app, which closes once something else needs the room. */
export function registerOverlay(giveWay: () => void): void {
  closeCurrentOverlay();
  closeCurrentOverlay = giveWay;
}

/**
 * For all that the phone itself opens above the app, such as its camera. An iPhone opens nothing there as
 * long as it has a web page, be it hidden, and never says so: the camera would stay closed for good.
 */
export async function openWithoutOverlay<T>(open: () => Promise<T>): Promise<T> {
  if (Capacitor.getPlatform() !== 'ios') return open();
  closeCurrentOverlay();
  await runInOrder(async () => {});
  return open();
}

/**
 * An iPhone that needs memory ends the app's page in the background, but not the web pages that it had
 * opened: they would cover the app that is loaded anew, and nobody could close them.
 */
export function closeOrphanedWebPages(): Promise<void> {
  return runInOrder(async () => {
    const plugin = nativePlugin<InAppBrowserPlugin>('InAppBrowser');
    // Android, which never leaves any, would bring its main screen to the front.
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
