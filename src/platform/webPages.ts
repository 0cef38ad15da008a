import type { InAppBrowserPlugin } from '@capgo/inappbrowser';
import { nativePlugin } from './nativePlugin';
import { openNativeWebPage } from './nativeWebPage';
import { type OpenWebPage, openFramePage } from './webPage';

export function createWebPages(): OpenWebPage {
  const plugin = nativePlugin<InAppBrowserPlugin>('InAppBrowser');
  return plugin ? (request) => openNativeWebPage(plugin, request) : openFramePage;
}
