import type { Company } from './company';
import type { LinkPreview } from './posts/post';
import { posts } from './posts/posts';
import { Random } from './random';

const isVideoUrl = /\.(mp4|mov|webm)$|youtu\.?be|vimeo/i;

/**
 * Returns the preview of a web page. The local backend never accesses the internet, so it uses the
 * preview of an earlier post with this link, or derives one from the URL.
 */
export function createLinkPreview(company: Company, url: string): LinkPreview | undefined {
  const parsedUrl = parseUrl(url);
  if (!parsedUrl) return undefined;
  const existingPreview = posts(company).all.find(
    (post) => post.link?.url === parsedUrl.href,
  )?.link;
  if (existingPreview) return existingPreview;
  const host = parsedUrl.hostname.replace(/^www\./, '');
  const name = decodePath(parsedUrl.pathname)
    .split('/')
    .at(-1)
    ?.replace(/\.\w+$/, '')
    .replace(/[-_]+/g, ' ')
    .trim();
  return {
    title: name ? name.charAt(0).toUpperCase() + name.slice(1) : host,
    description: `A page on ${host}`,
    picture: `media/download/landscapes/${new Random(parsedUrl.href).hex(8)}.svg`,
    url: parsedUrl.href,
    type: isVideoUrl.test(parsedUrl.href) ? 'video' : 'link',
  };
}

/** Domains that count as links without "https://". Texts such as "3.5" and "soon.Until" aren't links. */
const isWebsite = /^(www\.|[\w.-]+\.(com|org|net|example)(\/|$))/i;

/** Parses a URL, whose "https://" may be missing. */
function parseUrl(url: string): URL | undefined {
  const hasScheme = /^\w+:\/\//.test(url);
  if (!hasScheme && !isWebsite.test(url)) return undefined;
  try {
    const parsedUrl = new URL(hasScheme ? url : `https://${url}`);
    return /^https?:$/.test(parsedUrl.protocol) ? parsedUrl : undefined;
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
