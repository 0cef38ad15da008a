import { sleep } from '#/core/sleep';
import { browserTitle, currentBrowserPath, pagePath } from './browserUrl';
import { pendingDeepLink } from './links/pendingDeepLink';
import type { AppNavigator } from './navigator';
import { pathSegments, routeForPath } from './routePaths';

const QUIET_PERIOD_MS = 500;
/** Milliseconds that `history.go` can take on a busy phone. */
const MAX_BACK_MS = 5000;

interface HistoryEntry {
  /** The number of pages and popups above the first page. */
  readonly depth: number;
  /** The path for reopening the page. */
  readonly page?: string;
  /**
   * The depth of the lowest entry that was added without user activation. Safari skips it even after a
   * reload.
   */
  readonly unusedFrom?: number;
}

/** Events that show that the user is active. Screen readers only trigger `click`. */
const USER_ACTIVITY_EVENTS = ['pointerup', 'keydown', 'click', 'blur'] as const;

/**
 * Syncs the browser's history with the open pages and popups, so that the back button closes the top one. The
 * URL is that of the open page, so that users can copy it, reload it or go forward to it.
 *
 * Safari's back button skips entries that were added without user activation, and the entry before them. It
 * would leave the app, and unsaved text would be lost. Such entries are therefore added again once the user
 * is active.
 */
export function syncBrowserHistory(navigator: AppNavigator): void {
  const { history, document, location } = window;
  const appName = document.title;
  const isUserActive = () => window.navigator.userActivation.isActive;
  const currentPath = () => location.pathname + location.search;
  let depth: number = history.state?.depth ?? 0;
  let { length } = history;
  /** The path with which the app was loaded, until its page is open. */
  let initialPath = depth > 0 ? currentPath() : undefined;
  /** Set while `history.go` is running. */
  let backTimer: ReturnType<typeof setTimeout> | undefined;
  /** Whether `history.go` takes unusually long. Another call might leave the app. */
  let isLate = false;

  const update = () => {
    const { openEntries } = navigator;
    const targetDepth = openEntries.length - 1;
    if (currentBrowserPath(openEntries) === initialPath) initialPath = undefined;
    if ((backTimer && !isLate) || (initialPath && depth > targetDepth)) return;
    for (const newEntry of openEntries.slice(depth + 1)) {
      depth += 1;
      const page = navigator.isTabRoot(newEntry) ? undefined : pagePath(newEntry);
      const unusedFrom = history.state?.unusedFrom ?? (isUserActive() ? undefined : depth);
      const entry: HistoryEntry = { depth, page, unusedFrom };
      history.pushState(entry, '', currentBrowserPath(openEntries.slice(0, depth + 1)));
      ({ length } = history);
    }
    if (depth === targetDepth) updatePathAndTitle();
    else if (!isLate) goBackTo(targetDepth);
  };

  const goBackTo = (targetDepth: number) => {
    history.go(targetDepth - depth);
    backTimer = setTimeout(() => {
      // There was no `popstate` event, because the browser went back within an embedded web page, or was
      // navigating elsewhere.
      const hasMoved = (history.state?.depth ?? 0) !== depth;
      if (hasMoved || history.length !== length) return onMoved(history);
      isLate = true;
      backTimer = setTimeout(() => onMoved(history), MAX_BACK_MS);
      update();
    }, QUIET_PERIOD_MS);
  };

  const onUserActivity = () => {
    if (navigator.openEntries[0]?.route?.variant === 'branding' || !isUserActive()) return;
    if (initialPath) scheduleUpdate();
    initialPath = undefined;
    // An embedded web page may have added entries of its own. Don't touch those.
    const isOnTop = history.length === length;
    const unusedFrom: number | undefined = history.state?.unusedFrom;
    if (unusedFrom && isOnTop && !backTimer) goBackTo(unusedFrom - 1);
  };

  /** Updates the URL and the title, because the top page may have been replaced or have a new title. */
  const updatePathAndTitle = () => {
    const { openEntries } = navigator;
    const path = currentBrowserPath(openEntries);
    if (path && path !== currentPath()) {
      const topEntry = openEntries.at(-1);
      const isTab = topEntry && navigator.isTabRoot(topEntry);
      const entry: HistoryEntry = { ...history.state, depth, page: isTab ? undefined : path };
      history.replaceState(entry, '', path);
    }
    const title = browserTitle(openEntries);
    document.title = title ? `${title} · ${appName}` : appName;
  };

  const onMoved = ({ state }: { readonly state: HistoryEntry | null }) => {
    depth = state?.depth ?? 0;
    initialPath = undefined;
    if (!backTimer) {
      if (depth < navigator.backCount) closePagesAbove(navigator, depth);
      else if (state?.page && depth > navigator.backCount) reopenPage(navigator, state.page);
    }
    clearTimeout(backTimer);
    backTimer = undefined;
    isLate = false;
    update();
  };

  // When a sheet closes and opens a page, this runs twice. Only the final state counts.
  let isUpdateScheduled = false;
  const scheduleUpdate = () => {
    if (isUpdateScheduled) return;
    isUpdateScheduled = true;
    queueMicrotask(() => {
      isUpdateScheduled = false;
      update();
    });
  };

  window.addEventListener('popstate', onMoved);
  for (const eventName of USER_ACTIVITY_EVENTS)
    window.addEventListener(eventName, onUserActivity, true);
  navigator.onChange(scheduleUpdate);
  pendingDeepLink().subscribe(scheduleUpdate);
}

/**
 * Waits until the browser has gone back to the entry of the first page. A page that is loaded earlier would
 * leave the entries of closed pages below it.
 */
export async function waitForFirstHistoryEntry(): Promise<void> {
  if (!history.state?.depth) return;
  const hasMoved = new Promise((resolve) => {
    addEventListener('popstate', resolve, { once: true });
  });
  await Promise.race([hasMoved, sleep(QUIET_PERIOD_MS)]);
}

/**
 * Closes pages until `depth` is reached. If a leave guard keeps one open, the history is restored to match
 * it.
 */
function closePagesAbove(navigator: AppNavigator, depth: number): void {
  for (
    let previousCount = navigator.backCount;
    previousCount > depth;
    previousCount = navigator.backCount
  ) {
    if (!navigator.back() || navigator.backCount >= previousCount) return;
  }
}

/** Reopens a page when the user goes forward in the browser, unless they have signed out. */
function reopenPage(navigator: AppNavigator, path: string): void {
  const { pathname, searchParams } = new URL(path, window.location.origin);
  const page = routeForPath(pathSegments(pathname).slice(1), searchParams);
  const isInside = navigator.root.pages.value[0]?.route.variant === 'main';
  if (page && isInside) void navigator.push(page);
}
