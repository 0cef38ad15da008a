import { appLinks } from '#/core/device';
import { AppLogger } from '#/core/logging/appLogger';
import { session } from '#/core/session/session';
import { joinUrl, parseUrl } from '#/core/urls/url';
import { appServerUrl } from '#/platform/appServerUrl';
import { appBloc } from '../appBloc';
import { runOptionalStep } from '../start/uncaughtErrors';
import { waitForStartUp } from '../start/waitForStartUp';
import { openAfterStart } from './openAfterStart';
import { parseSignOnLink } from './parseSignOnLink';

/** Links that are on their way to their page. The same one may come twice at once. */
const openingLinks = new Set<string>();

/** Follows the link that started the app, once, and those that arrive while it runs. */
export async function receiveLinks(): Promise<void> {
  const links = appLinks();
  const first = await links.initial().catch(() => undefined);
  if (first) void openOnce(first, true);
  // Only now: a phone brings the one that started the app here once more.
  links.onLink((link) => void openOnce(link));
}

async function openOnce(link: string, isFirst = false): Promise<void> {
  if (openingLinks.has(link)) return;
  openingLinks.add(link);
  AppLogger.info(`Uri received ${link}`, 'receiveLinks');
  await runOptionalStep(() => openReceivedLink(link, isFirst));
  openingLinks.delete(link);
}

async function openReceivedLink(link: string, isFirst: boolean): Promise<void> {
  // Links of the mailing service carry the real one.
  const carried = parseUrl(link)?.searchParams.get('link');
  const target = carried || link;
  const signOn = parseSignOnLink(target);
  if (signOn) {
    await waitForStartUp();
    return appBloc().add(signOn);
  }
  // The user hasn't seen this address, so it opens neither a telephone call nor a foreign page.
  if (carried && !isServiceUrl(carried)) return;
  const address = toWebsiteUrl(target);
  // A browser loads the app at its address again and again; a phone brings a link that was tapped.
  const fromNotification = isFirst && !appServerUrl();
  if (address) await openAfterStart(address, { fromNotification });
}

function isServiceUrl(link: string): boolean {
  const address = parseUrl(link);
  return address !== undefined && session().isServiceUrl(address);
}

/** In a browser the app's own address stands for the page of the website that has the same path. */
function toWebsiteUrl(link: string): string | undefined {
  const url = parseUrl(link);
  if (!url || url.origin !== appServerUrl() || url.pathname.startsWith('/chef/')) return link;
  const isPage = url.pathname.startsWith('/home/');
  return isPage ? joinUrl(session().baseUrl, url.pathname + url.search).href : undefined;
}
