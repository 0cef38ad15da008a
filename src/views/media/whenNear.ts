interface Arrival {
  readonly callback: () => void;
  /** It isn't there yet, or has left. */
  isAway: boolean;
}

const arrivals = new WeakMap<Element, Arrival>();
let observer: IntersectionObserver | undefined;

/** Calls back once, when the element is in view or about to be scrolled into it. */
export const whenNear = (element: Element, callback: () => void) =>
  watch(element, { callback, isAway: true });

/** The same, but one that is in view has to leave it first. */
export const whenNearAgain = (element: Element, callback: () => void) =>
  watch(element, { callback, isAway: false });

function watch(element: Element, arrival: Arrival): () => void {
  observer ??= new IntersectionObserver(notify, { rootMargin: '300px', scrollMargin: '300px' });
  arrivals.set(element, arrival);
  observer.observe(element);
  return () => observer?.unobserve(element);
}

function notify(entries: readonly IntersectionObserverEntry[], all: IntersectionObserver): void {
  for (const { isIntersecting, target } of entries) {
    const arrival = arrivals.get(target);
    if (!arrival) continue;
    if (!isIntersecting) arrival.isAway = true;
    else if (arrival.isAway) {
      all.unobserve(target);
      arrival.callback();
    }
  }
}
