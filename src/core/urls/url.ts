/**
 * Parses a URL, or returns `undefined`. Only check, send and store the parsed form. Phones and
 * browsers read different hosts from a string such as "https://ours.example\@theirs.example".
 */
export function parseUrl(text: string): URL | undefined {
  // Some supported phones don't have `URL.canParse`.
  try {
    return new URL(text.trim());
  } catch {
    return undefined;
  }
}

/**
 * Joins a base URL and a path. Both may contain "/chef" and a slash where they meet. The result
 * contains each of them once.
 */
export function joinUrl(base: URL, path: string): URL {
  const start = base.pathname.replace(/\/+$/, '');
  const end = path.replace(/^\/+/, '');
  const basePath = end.startsWith('chef/') ? start.replace(/\/chef$/, '') : start;
  return new URL(`${base.origin}${basePath}/${end}`);
}

/**
 * Encodes a value as a path segment. The "=" of Base64 ids stays, because the website expects it.
 * Segments of dots are removed, because they would change the path.
 */
export const encodePathSegment = (value: string) =>
  /^\.+$/.test(value) ? '' : encodeURIComponent(value).replaceAll('%3D', '=');

/**
 * Adds query parameters before those of the URL. If both have the same name, the URL's value wins.
 */
export function addQuery(url: URL, addedParameters: Readonly<Record<string, string>>): URL {
  const parameters = url.searchParams;
  const query = new URLSearchParams();
  for (const [name, value] of Object.entries(addedParameters))
    query.set(name, parameters.get(name) ?? value);
  for (const [name, value] of parameters)
    if (!Object.hasOwn(addedParameters, name)) query.append(name, value);
  const result = new URL(url);
  result.search = query.toString();
  return result;
}

/** Removes the query, which may contain a user id or a signature. */
export const withoutQuery = (url: string) => url.split('?')[0] ?? '';

export function downloadFileName(url: string): string | undefined {
  const segment = parseUrl(url)?.pathname.split('/').at(-1) ?? '';
  try {
    return safeFileName(decodeURIComponent(segment));
  } catch {
    return safeFileName(segment);
  }
}

/**
 * Removes folders and control characters from an untrusted file name. Characters that change the
 * text direction could display "fdp.exe" as "exe.pdf".
 */
export function safeFileName(name: string): string | undefined {
  const lastSegment = name.split(/[/\\]/).at(-1) ?? '';
  const cleanName = lastSegment.replace(/[\p{Cc}\p{Bidi_Control}]/gu, '').trim();
  return /^\.*$/.test(cleanName) ? undefined : cleanName;
}
