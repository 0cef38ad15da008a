import type { Company } from './company';
import type { LinkPreview } from './posts/post';
import { posts } from './posts/posts';
import { Random } from './random';

const isFilm = /\.(mp4|mov|webm)$|youtu\.?be|vimeo/i;

/**
 * Returns the preview of a web page. The local backend never accesses the internet, so it uses the
 * preview of an earlier post with this link, or derives one from the URL.
 */
export function previewOf(company: Company, address: string): LinkPreview | undefined {
  const url = parse(address);
  if (!url) return undefined;
  const known = posts(company).all.find((post) => post.link?.url === url.href)?.link;
  if (known) return known;
  const host = url.hostname.replace(/^www\./, '');
  const name = decode(url.pathname)
    .split('/')
    .at(-1)
    ?.replace(/\.\w+$/, '')
    .replace(/[-_]+/g, ' ')
    .trim();
  return {
    title: name ? name.charAt(0).toUpperCase() + name.slice(1) : host,
    description: `A page on ${host}`,
    picture: `media/download/landscapes/${new Random(url.href).hex(8)}.svg`,
    url: url.href,
    type: isFilm.test(url.href) ? 'video' : 'link',
  };
}

/** Domains that count as links without "https://". Texts such as "3.5" and "soon.Until" aren't links. */
const isWebsite = /^(www\.|[\w.-]+\.(com|org|net|example)(\/|$))/i;

/** Parses a URL, whose "https://" may be missing. */
function parse(address: string): URL | undefined {
  const isWhole = /^\w+:\/\//.test(address);
  if (!isWhole && !isWebsite.test(address)) return undefined;
  try {
    const url = new URL(isWhole ? address : `https://${address}`);
    return /^https?:$/.test(url.protocol) ? url : undefined;
  } catch {
    return undefined;
  }
}

function decode(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
