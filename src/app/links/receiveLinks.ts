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

/** Links that are being opened. Some arrive twice at the same time. */
const openingLinks = new Set<string>();

/** Opens the link that started the app, and all links that arrive later. */
export async function receiveLinks(): Promise<void> {
  const links = appLinks();
  const initialLink = await links.initial().catch(() => undefined);
  links.onLink((link) => void openOnce(link, link === initialLink));
}

async function openOnce(link: string, isFirst: boolean): Promise<void> {
  if (openingLinks.has(link)) return;
  openingLinks.add(link);
  AppLogger.info(`Uri received ${link}`, 'receiveLinks');
  await runOptionalStep(() => openReceivedLink(link, isFirst));
  openingLinks.delete(link);
}

async function openReceivedLink(link: string, isFirst: boolean): Promise<void> {
  // Links in mails lead to the mailing service, with the real link in their query.
  const innerLink = parseUrl(link)?.searchParams.get('link');
  const target = innerLink || link;
  const signOnLink = parseSignOnLink(target);
  if (signOnLink) {
    await waitForStartUp();
    return appBloc().add(signOnLink);
  }
  // The user hasn't seen this URL, so it must not start a phone call or open another website.
  if (innerLink && !isAnyBackendUrl(innerLink)) return;
  const url = toWebsiteUrl(target);
  // Don't report the link in browsers, where each reload opens the same URL again.
  const fromNotification = isFirst && !appServerUrl();
  if (url) await openAfterStart(url, { fromNotification });
}

function isAnyBackendUrl(link: string): boolean {
  const url = parseUrl(link);
  return url !== undefined && session().isAnyBackendUrl(url);
}

/** Converts a URL of the web app to that of the website's page with the same path. */
function toWebsiteUrl(link: string): string | undefined {
  const url = parseUrl(link);
  if (!url || url.origin !== appServerUrl() || url.pathname.startsWith('/chef/')) return link;
  const isPage = url.pathname.startsWith('/home/');
  return isPage ? joinUrl(session().baseUrl, url.pathname + url.search).href : undefined;
}
