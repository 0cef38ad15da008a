/**
 * A vector picture that an `<img>` accepts, made of one whose server doesn't say what it is; nothing
 * where the file is something else. Text without a character set is Latin-1, as it always was on the
 * web.
 */
export async function asVector(file: Blob): Promise<Blob | undefined> {
  const start = await file.slice(0, 64).text();
  if (!/^\s*</.test(start)) return undefined;
  const named = /charset="?(utf-8|iso-8859-1|us-ascii)/i.exec(file.type)?.[1];
  const content = new TextDecoder(named ?? 'iso-8859-1').decode(await file.arrayBuffer());
  return new Blob([content], { type: 'image/svg+xml' });
}
