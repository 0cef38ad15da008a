/**
 * The parsed form of an address, or nothing where the text is none. From here on only this form is
 * checked, sent and stored: in a text such as "https://ours.example\@theirs.example" a phone reads
 * another host than a browser does.
 */
export function parseUrl(text: string): URL | undefined {
  // Not `URL.canParse`: phones that are still in use don't know it.
  try {
    return new URL(text.trim());
  } catch {
    return undefined;
  }
}

/**
 * A page or an endpoint below a base address. Bases are stored with and without a closing "/" or
 * "/chef", and paths begin with either; the result has each of them once.
 */
export function joinUrl(base: URL, path: string): URL {
  const start = base.pathname.replace(/\/+$/, '');
  const end = path.replace(/^\/+/, '');
  const below = end.startsWith('chef/') ? start.replace(/\/chef$/, '') : start;
  return new URL(`${base.origin}${below}/${end}`);
}

/**
 * A value as one step of a path, whatever it holds. Ids of people are Base64, and the website knows them
 * with their "=" at the end. Dots alone would lead up, however they are written: they are left out.
 */
export const encodePathSegment = (value: string) =>
  /^\.+$/.test(value) ? '' : encodeURIComponent(value).replaceAll('%3D', '=');

/** Adds query parameters in front of the address's own, whose values win over added ones. */
export function addQuery(address: URL, added: Readonly<Record<string, string>>): URL {
  const parameters = address.searchParams;
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(added)) query.set(name, parameters.get(name) ?? value);
  for (const [name, value] of parameters)
    if (!Object.hasOwn(added, name)) query.append(name, value);
  const result = new URL(address);
  result.search = query.toString();
  return result;
}

/** An address as it is kept: its query may say who has asked, or hold a signature. */
export const withoutQuery = (address: string) => address.split('?')[0] ?? '';

/** The name a file is saved under: the end of its address, without anything that leads elsewhere. */
export function downloadFileName(address: string): string | undefined {
  const segment = parseUrl(address)?.pathname.split('/').at(-1) ?? '';
  try {
    return safeFileName(decodeURIComponent(segment));
  } catch {
    return safeFileName(segment);
  }
}

/** A file name from outside loses its folders, and signs that turn text round: "fdp.exe" would read "exe.pdf". */
export function safeFileName(name: string): string | undefined {
  const last = name.split(/[/\\]/).at(-1) ?? '';
  const clean = last.replace(/[\p{Cc}\p{Bidi_Control}]/gu, '').trim();
  return /^\.*$/.test(clean) ? undefined : clean;
}
