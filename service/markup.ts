const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** Escapes a text for HTML or SVG. */
export const escapeText = (text: string) =>
  text.replace(/[&<>"]/g, (sign) => entities[sign] ?? sign);
