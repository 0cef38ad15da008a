/**
 * Says whether an element is on the screen, now and whenever that changes. What moves out of sight would
 * have the browser draw sixty times a second for nobody. Gives the way to stop.
 */
export function whileSeen(element: Element, tell: (isSeen: boolean) => void): () => void {
  const observer = new IntersectionObserver((changes) =>
    tell(changes.at(-1)?.isIntersecting ?? true),
  );
  observer.observe(element);
  return () => observer.disconnect();
}
