import { MAX_NAME_LENGTH, truncate } from '#/core/format/truncate';
import { isObject } from '#/core/records/fields';

type Data = Readonly<Record<string, unknown>>;

/** The page that a link opens. The website may have stored a preview with it. */
export interface LinkedPage {
  readonly link: string;
  readonly title?: string;
  readonly summary?: string;
  readonly image?: string;
}

export function getLinkedPage({ url }: Data): LinkedPage | undefined {
  if (isObject(url)) {
    const link = getString(url, 'link');
    const [title, summary] = ['title', 'summary'].map((key) => getShortText(url, key));
    return link
      ? { link: addProtocol(link), title, summary, image: getString(url, 'image') }
      : undefined;
  }
  return typeof url === 'string' && url
    ? { link: addProtocol(url), summary: 'No summary' }
    : undefined;
}

const addProtocol = (url: string) => (/^www\./i.test(url) ? `https://${url}` : url);

export function getMention({ mention }: Data): Data | undefined {
  return isObject(mention) ? mention : undefined;
}

export function getString(data: Data, key: string): string | undefined {
  const value = data[key];
  return typeof value === 'number' ? String(value) : typeof value === 'string' ? value : undefined;
}

/** Like `getString`, but truncates long names and titles. */
export function getShortText(data: Data, key: string): string | undefined {
  const value = getString(data, key);
  return value && truncate(value, MAX_NAME_LENGTH);
}

/** Whether the name stands for everybody in the group. */
export const isGroupMention = (name: string) => /^@*group$/i.test(name.trim());
