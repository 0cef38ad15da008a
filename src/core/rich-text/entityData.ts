import { cut, LONGEST_NAME } from '#/core/format/readable';
import { isObject } from '#/core/records/fields';

type Data = Readonly<Record<string, unknown>>;

/** The page behind a link. The website keeps more of it than the address, where it has looked. */
export interface LinkedPage {
  readonly link: string;
  readonly title?: string;
  readonly summary?: string;
  readonly image?: string;
}

export function linkedPage({ url }: Data): LinkedPage | undefined {
  if (isObject(url)) {
    const link = textIn(url, 'link');
    const [title, summary] = ['title', 'summary'].map((key) => wordsIn(url, key));
    return link ? { link: complete(link), title, summary, image: textIn(url, 'image') } : undefined;
  }
  return typeof url === 'string' && url
    ? { link: complete(url), summary: 'No summary' }
    : undefined;
}

/** People leave out what a browser would add. */
const complete = (address: string) => (/^www\./i.test(address) ? `https://${address}` : address);

/** The colleague or core value behind a mention; nothing where the message has lost it. */
export function mentionIn({ mention }: Data): Data | undefined {
  return isObject(mention) ? mention : undefined;
}

export function textIn(data: Data, key: string): string | undefined {
  const value = data[key];
  return typeof value === 'number' ? String(value) : typeof value === 'string' ? value : undefined;
}

/** As `textIn`, for a name or a title. */
export function wordsIn(data: Data, key: string): string | undefined {
  const value = textIn(data, key);
  return value && cut(value, LONGEST_NAME);
}

/** The entry that stands for everybody in the group. */
export const isWholeGroup = (name: string) => /^@*group$/i.test(name.trim());
