/**
 * Reports whether an element is on the screen, now and after each change. Use it to pause
 * animations, because browsers also render those off the screen. Returns a function that stops
 * observing.
 */
export function observeVisibility(
  element: Element,
  listener: (isVisible: boolean) => void,
): () => void {
  const observer = new IntersectionObserver((changes) =>
    listener(changes.at(-1)?.isIntersecting ?? true),
  );
  observer.observe(element);
  return () => observer.disconnect();
}
