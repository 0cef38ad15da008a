/**
 * Says whether an element is on the screen, now and whenever that changes. An animation out of sight would
 * keep the browser drawing. Returns a function that stops it.
 */
export function whileSeen(element: Element, tell: (isSeen: boolean) => void): () => void {
  const observer = new IntersectionObserver((changes) =>
    tell(changes.at(-1)?.isIntersecting ?? true),
  );
  observer.observe(element);
  return () => observer.disconnect();
}
