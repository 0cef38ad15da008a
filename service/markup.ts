/**
 * Escapes text for HTML in one pass, so that the inserted ampersands aren't escaped again.
 */
const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

export const escapeText = (text: string) =>
  text.replace(/[&<>"]/g, (character) => entities[character] ?? character);
