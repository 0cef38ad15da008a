import { ownServer } from '#/platform/ownServer';
import { addressOf } from './addresses';
import { awaitedLink } from './links/awaitedLink';
import type { AppNavigator } from './navigator';

type Trail = AppNavigator['trail'];

/** The browser's address: that of the highest open page that has one. A phone shows none. */
export function browserAddress(trail: Trail): string | undefined {
  if (!ownServer()) return undefined;
  const own = trail.map(pageAddress).findLast((address) => address);
  const isOutside = trail[0]?.route?.variant === 'login';
  return own ?? (isOutside ? addressBeforeSignIn() : undefined);
}

export const pageAddress = ({ route }: Trail[number]) => route && addressOf(route);

/**
 * The page that was asked for before the sign-in: kept in the address, so that reloading doesn't lose it.
 */
function addressBeforeSignIn(): string {
  const { pathname = '/', search = '' } = awaitedLink().value ?? {};
  return pathname.replace(/^.*?(?=\/home\/)/, '') + search;
}

export const browserTitle = (trail: Trail) => trail.findLast(({ title }) => title)?.title;
