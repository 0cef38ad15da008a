import type { InAppBrowserPlugin } from '@capgo/inappbrowser';
import { nativePlugin } from './nativePlugin';
import { webPagesOfPhone } from './phoneWebPage';
import { type OpenWebPage, openInFrame } from './webPage';

export function createWebPages(): OpenWebPage {
  const plugin = nativePlugin<InAppBrowserPlugin>('InAppBrowser');
  return plugin ? webPagesOfPhone(plugin) : openInFrame;
}
