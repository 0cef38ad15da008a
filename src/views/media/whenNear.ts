const arrivals = new WeakMap<Element, () => void>();
let observer: IntersectionObserver | undefined;

/** Calls back once, when the element is in view or about to be scrolled into it. */
export function whenNear(element: Element, callback: () => void): () => void {
  observer ??= new IntersectionObserver(notify, { rootMargin: '300px', scrollMargin: '300px' });
  arrivals.set(element, callback);
  observer.observe(element);
  return () => observer?.unobserve(element);
}

function notify(entries: readonly IntersectionObserverEntry[], all: IntersectionObserver): void {
  for (const { isIntersecting, target } of entries) {
    if (!isIntersecting) continue;
    all.unobserve(target);
    arrivals.get(target)?.();
  }
}
