/** Calls back once, as soon as the element is visible or close to it. Returns a function that cancels this. */
export const onNearViewport = (element: Element, callback: () => void) =>
  watch(element, callback, true);

/** The same, but an element that is visible has to leave the screen first. */
export const onNearViewportAgain = (element: Element, callback: () => void) =>
  watch(element, callback, false);

/** An observer of its own for each call: a shared one reports an element that it observes already only once. */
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
