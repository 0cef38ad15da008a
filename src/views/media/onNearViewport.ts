/**
 * Calls back once, as soon as the element is visible or close to it. Returns a function that
 * cancels this.
 */
export const onNearViewport = (element: Element, callback: () => void) =>
  watch(element, callback, true);

/** Works like `onNearViewport`, but a visible element must leave the screen first. */
export const onNearViewportAgain = (element: Element, callback: () => void) =>
  watch(element, callback, false);

/**
 * Creates an observer for each call. A shared one wouldn't report an element again that it already
 * observes.
 */
function watch(element: Element, callback: () => void, wasAway: boolean): () => void {
  let isAway = wasAway;
  const observer = new IntersectionObserver(
    (entries) => {
      isAway ||= entries.some(({ isIntersecting }) => !isIntersecting);
      if (!isAway || !entries.at(-1)?.isIntersecting) return;
      observer.disconnect();
      callback();
    },
    { rootMargin: '300px', scrollMargin: '300px' },
  );
  observer.observe(element);
  return () => observer.disconnect();
}
