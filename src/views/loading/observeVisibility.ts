/**
 * Says whether an element is on the screen, now and whenever that changes. An animation out of sight would
 * keep the browser drawing. Returns a function that stops it.
 */
export function observeVisibility(
  element: Element,
  listener: (isSeen: boolean) => void,
): () => void {
  const observer = new IntersectionObserver((changes) =>
    listener(changes.at(-1)?.isIntersecting ?? true),
  );
  observer.observe(element);
  return () => observer.disconnect();
}
