import type { InAppBrowserPlugin } from '@capgo/inappbrowser';
import { nativePlugin } from './nativePlugin';
import { openOnPhone } from './phoneWebPage';
import { type OpenWebPage, openInFrame } from './webPage';

export function createWebPages(): OpenWebPage {
  const plugin = nativePlugin<InAppBrowserPlugin>('InAppBrowser');
  return plugin ? (request) => openOnPhone(plugin, request) : openInFrame;
}
