/**
 * Safari never opens a database again whose making was cut short, as when the user had left the page, and
 * doesn't say so either. The app would never start.
 */
export function openInTime<T>(opening: Promise<T>, milliseconds = 5000): Promise<T> {
  const limit = new Promise<never>((_, refuse) => {
    setTimeout(() => refuse(new Error('The browser doesn’t open its database')), milliseconds);
  });
  return Promise.race([opening, limit]);
}
