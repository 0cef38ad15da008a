import { joinAddress, parseAddress } from '#/core/addresses/address';
import { appLinks } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { session } from '#/core/session/session';
import { ownServer } from '#/platform/ownServer';
import { appBloc } from '../appBloc';
import { startUpDone } from '../start/startUpDone';
import { attempt } from '../start/uncaughtErrors';
import { openWhenStarted } from './openWhenStarted';
import { signOnFrom } from './signOnLink';

/** Links that are on their way to their page. The same one may come twice at once. */
const waiting = new Set<string>();

/** Follows the link that started the app, once, and those that arrive while it runs. */
export async function receiveLinks(): Promise<void> {
  const links = appLinks();
  const first = await links.initial().catch(() => undefined);
  if (first) void follow(first, true);
  // Only now: a phone brings the one that started the app here once more.
  links.onLink((link) => void follow(link));
}

async function follow(link: string, isFirst = false): Promise<void> {
  if (waiting.has(link)) return;
  waiting.add(link);
  AppLogger.info(`Uri received ${link}`, 'receiveLinks');
  await attempt(() => open(link, isFirst));
  waiting.delete(link);
}

async function open(link: string, isFirst: boolean): Promise<void> {
  // Links of the mailing service carry the real one.
  const carried = parseAddress(link)?.searchParams.get('link');
  const target = carried || link;
  const signOn = signOnFrom(target);
  if (signOn) {
    await startUpDone();
    return appBloc().add(signOn);
  }
  // The user hasn't seen this address, so it opens neither a telephone call nor a foreign page.
  if (carried && !isOfService(carried)) return;
  const address = asWebsitePage(target);
  // A browser loads the app at its address again and again; a phone brings a link that was tapped.
  const fromNotification = isFirst && !ownServer();
  if (address) await openWhenStarted(address, { fromNotification });
}

function isOfService(link: string): boolean {
  const address = parseAddress(link);
  return address !== undefined && session().isOfService(address);
}

/** In a browser the app's own address stands for the page of the website that has the same path. */
function asWebsitePage(link: string): string | undefined {
  const url = parseAddress(link);
  if (!url || url.origin !== ownServer() || url.pathname.startsWith('/chef/')) return link;
  const isPage = url.pathname.startsWith('/home/');
  return isPage ? joinAddress(session().baseUrl, url.pathname + url.search).href : undefined;
}
