const entities: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;', '"': '&quot;' };

/** A text as it may stand in a page or picture, whoever wrote it. */
export const escapeText = (text: string) =>
  text.replace(/[&<>"]/g, (sign) => entities[sign] ?? sign);
