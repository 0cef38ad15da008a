import { browserTitle, currentBrowserPath, pagePath } from './browserUrl';
import { pendingDeepLink } from './links/pendingDeepLink';
import type { AppNavigator } from './navigator';
import { pathSegments, routeForPath } from './routePaths';

const QUIET_PERIOD_MS = 500;
/** A busy phone may take so long to go back. */
const MAX_BACK_MS = 5000;

interface HistoryEntry {
  /** How many things are open above the first page. */
  readonly depth: number;
  /** The address of a page that can be opened again. */
  readonly page?: string;
  /** The lowest of the entries up to here that were added while nobody used the app. */
  readonly unusedFrom?: number;
}

/** What shows that somebody uses the app. A screen reader only clicks. */
const USER_ACTIVITY_EVENTS = ['pointerup', 'keydown', 'click', 'blur'] as const;

/**
 * Keeps the browser's history as deep as what is open, so that its back button closes what is on top, as
 * the phone's does. Its address names the open page, to be copied, reloaded or gone forward to.
 *
 * Safari's back button passes over entries that were added while nobody used the app, and over the one
 * before them, which leaves the app and loses what is being typed. So they are added anew once somebody
 * does, and loading the app again leaves them as they are.
 */
export function syncBrowserHistory(navigator: AppNavigator): void {
  const { history, document, location } = window;
  const appName = document.title;
  const isUsed = () => window.navigator.userActivation.isActive;
  const placeShown = () => location.pathname + location.search;
  let depth: number = history.state?.depth ?? 0;
  let { length } = history;
  /** The page that the app was loaded at, until it is open. */
  let awaited = depth > 0 ? placeShown() : undefined;
  /** While the browser goes back as it was told to. */
  let returning: ReturnType<typeof setTimeout> | undefined;
  /** It takes its time, or has been kept from it by something else. Told again, it might leave the app. */
  let isLate = false;

  const update = () => {
    const { openEntries } = navigator;
    const targetDepth = openEntries.length - 1;
    if (currentBrowserPath(openEntries) === awaited) awaited = undefined;
    if ((returning && !isLate) || (awaited && depth > targetDepth)) return;
    for (const newEntry of openEntries.slice(depth + 1)) {
      depth += 1;
      const page = navigator.isTabRoot(newEntry) ? undefined : pagePath(newEntry);
      const unusedFrom = history.state?.unusedFrom ?? (isUsed() ? undefined : depth);
      const entry: HistoryEntry = { depth, page, unusedFrom };
      history.pushState(entry, '', currentBrowserPath(openEntries.slice(0, depth + 1)));
      ({ length } = history);
    }
    if (depth === targetDepth) label();
    else if (!isLate) returnTo(targetDepth);
  };

  const returnTo = (targetDepth: number) => {
    history.go(targetDepth - depth);
    returning = setTimeout(() => {
      // A web page that was open inside the app has left steps of its own, which end without an event. So
      // does a step during which the browser is sent elsewhere.
      const hasMoved = (history.state?.depth ?? 0) !== depth;
      if (hasMoved || history.length !== length) return onMoved(history);
      isLate = true;
      returning = setTimeout(() => onMoved(history), MAX_BACK_MS);
      update();
    }, QUIET_PERIOD_MS);
  };

  const onUsed = () => {
    if (navigator.openEntries[0]?.route?.variant === 'branding' || !isUsed()) return;
    if (awaited) plan();
    awaited = undefined;
    // A web page that is open inside the app may have added steps of its own: those are left alone.
    const isOnTop = history.length === length;
    const unusedFrom: number | undefined = history.state?.unusedFrom;
    if (unusedFrom && isOnTop && !returning) returnTo(unusedFrom - 1);
  };

  /** Another page may have taken the place of one, or have learnt what it is called. */
  const label = () => {
    const { openEntries } = navigator;
    const address = currentBrowserPath(openEntries);
    if (address && address !== placeShown()) {
      const top = openEntries.at(-1);
      const isTab = top && navigator.isTabRoot(top);
      const entry: HistoryEntry = { ...history.state, depth, page: isTab ? undefined : address };
      history.replaceState(entry, '', address);
    }
    const title = browserTitle(openEntries);
    document.title = title ? `${title} · ${appName}` : appName;
  };

  const onMoved = ({ state }: { readonly state: HistoryEntry | null }) => {
    depth = state?.depth ?? 0;
    awaited = undefined;
    if (!returning) {
      if (depth < navigator.backCount) closePagesAbove(navigator, depth);
      else if (state?.page && depth > navigator.backCount) reopenPage(navigator, state.page);
    }
    clearTimeout(returning);
    returning = undefined;
    isLate = false;
    update();
  };

  // A sheet that closes to open a page changes twice at once: only the outcome counts.
  let isPlanned = false;
  const plan = () => {
    if (isPlanned) return;
    isPlanned = true;
    queueMicrotask(() => {
      isPlanned = false;
      update();
    });
  };

  window.addEventListener('popstate', onMoved);
  for (const use of USER_ACTIVITY_EVENTS) window.addEventListener(use, onUsed, true);
  navigator.onChange(plan);
  pendingDeepLink().subscribe(plan);
}

/** A page that asks before it closes stays open, and the history is brought back up to it. */
function closePagesAbove(navigator: AppNavigator, depth: number): void {
  for (let previous = navigator.backCount; previous > depth; previous = navigator.backCount) {
    if (!navigator.back() || navigator.backCount >= previous) return;
  }
}

/** Opens a page again that the user had gone back from, unless they have signed out meanwhile. */
function reopenPage(navigator: AppNavigator, address: string): void {
  const { pathname, searchParams } = new URL(address, window.location.origin);
  const page = routeForPath(pathSegments(pathname).slice(1), searchParams);
  const isInside = navigator.root.pages.value[0]?.route.variant === 'main';
  if (page && isInside) void navigator.push(page);
}
