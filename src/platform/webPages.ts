import type { InAppBrowserPlugin } from '@capgo/capacitor-inappbrowser';
import { nativePlugin } from './nativePlugin';
import { openNativeWebPage } from './nativeWebPage';
import { type OpenWebPage, openFramePage } from './webPage';

export function createWebPages(): OpenWebPage {
  const plugin = nativePlugin<InAppBrowserPlugin>('CapgoInAppBrowser');
  return plugin ? (request) => openNativeWebPage(plugin, request) : openFramePage;
}
