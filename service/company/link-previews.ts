import type { Company } from './company';
import type { LinkPreview } from './posts/post';
import { posts } from './posts/posts';
import { Random } from './random';

const isVideoUrl = /\.(mp4|mov|webm)$|youtu\.?be|vimeo/i;

/**
 * Returns the preview of a web page. The local backend never accesses the internet, so it uses the
 * preview of an earlier post with this link, or derives one from the URL.
 */
export function createLinkPreview(company: Company, address: string): LinkPreview | undefined {
  const url = parseUrl(address);
  if (!url) return undefined;
  const existingPreview = posts(company).all.find((post) => post.link?.url === url.href)?.link;
  if (existingPreview) return existingPreview;
  const host = url.hostname.replace(/^www\./, '');
  const name = decodePath(url.pathname)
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
    type: isVideoUrl.test(url.href) ? 'video' : 'link',
  };
}

/** Domains that count as links without "https://". Texts such as "3.5" and "soon.Until" aren't links. */
const isWebsite = /^(www\.|[\w.-]+\.(com|org|net|example)(\/|$))/i;

/** Parses a URL, whose "https://" may be missing. */
function parseUrl(address: string): URL | undefined {
  const hasScheme = /^\w+:\/\//.test(address);
  if (!hasScheme && !isWebsite.test(address)) return undefined;
  try {
    const url = new URL(hasScheme ? address : `https://${address}`);
    return /^https?:$/.test(url.protocol) ? url : undefined;
  } catch {
    return undefined;
  }
}

function decodePath(path: string): string {
  try {
    return decodeURIComponent(path);
  } catch {
    return path;
  }
}
