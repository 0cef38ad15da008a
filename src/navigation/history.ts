import type { AppNavigator } from './navigator';

const SILENT_MILLISECONDS = 500;

/**
 * Keeps the browser's history as deep as what is open, so that its back button closes what is on top,
 * as the phone's does. Gives the way to stop.
 */
export function followBrowserHistory(navigator: AppNavigator): () => void {
  let depth: number = window.history.state?.depth ?? 0;
  /** While the browser goes back as it was told to. */
  let returning: ReturnType<typeof setTimeout> | undefined;

  const follow = () => {
    if (returning) return;
    const wanted = navigator.depth;
    while (depth < wanted) window.history.pushState({ depth: ++depth }, '');
    if (depth === wanted) return;
    window.history.go(wanted - depth);
    // A web page that was open inside the app has left steps of its own, which end without an event.
    returning = setTimeout(() => onMoved(window.history), SILENT_MILLISECONDS);
  };

  const onMoved = ({ state }: Pick<PopStateEvent, 'state'>) => {
    depth = state?.depth ?? 0;
    if (!returning) goBackTo(navigator, depth);
    clearTimeout(returning);
    returning = undefined;
    follow();
  };

  // A sheet that closes to open a page changes twice at once: only the outcome counts.
  let isPlanned = false;
  const plan = () => {
    if (isPlanned) return;
    isPlanned = true;
    queueMicrotask(() => {
      isPlanned = false;
      follow();
    });
  };

  window.addEventListener('popstate', onMoved);
  const unsubscribe = navigator.onChange(plan);
  plan();
  return () => {
    window.removeEventListener('popstate', onMoved);
    clearTimeout(returning);
    unsubscribe();
  };
}

/** A page that asks before it closes stays open, and the history is brought back up to it. */
function goBackTo(navigator: AppNavigator, depth: number): void {
  for (let before = navigator.depth; before > depth; before = navigator.depth) {
    if (!navigator.back() || navigator.depth === before) return;
  }
}
