import { VideoPlayerType } from '#/models/enumerations';

const youtubeId =
  /(?:youtube(?:-nocookie)?\.com\/(?:watch\?(?:[^\s#]*&)?v=|(?:embed|v|shorts|live)\/)|youtu\.be\/)([\w-]+)/;
const youtubeList = /youtube\.com\/playlist\?(?:[^\s#]*&)?list=([\w-]+)/;
/** Matches the id of a Vimeo video, but not the numbers of events, showcases and groups. */
const vimeoId =
  /vimeo\.com\/(?:channels\/[\w%-]+\/|(?:[\w%-]+\/)*videos?\/)?(\d+)(?![\w-]|\/videos?\/)(?:\/([\da-f]+)\b)?/;
/** Matches the key of an unlisted video, which doesn't play without it. */
const vimeoKey = /[?&]h=([\da-f]+)/;

interface VideoSource {
  readonly player: VideoPlayerType;
  /** The URL to load. For YouTube and Vimeo, this is the page of their embedded player. */
  readonly source: string;
}

const youtubeVideo = (video: string): VideoSource => ({
  player: VideoPlayerType.youtube,
  source: `https://www.youtube-nocookie.com/embed/${video}autoplay=1&playsinline=1&rel=0`,
});

/** Characters of a URL to search for a video id. The search takes quadratic time. */
const MAX_SEARCHED_LENGTH = 2_000;

/**
 * Selects the player for a video URL. Only the id of the video is copied into the URL of the
 * player.
 */
export function parseVideoUrl(url: string): VideoSource {
  const searchedPart = url.slice(0, MAX_SEARCHED_LENGTH);
  const youtube = youtubeId.exec(searchedPart)?.[1];
  if (youtube) return youtubeVideo(`${youtube}?`);
  const list = youtubeList.exec(searchedPart)?.[1];
  if (list) return youtubeVideo(`videoseries?list=${list}&`);
  const [, vimeo, key = vimeoKey.exec(searchedPart)?.[1]] = vimeoId.exec(searchedPart) ?? [];
  if (vimeo) {
    return {
      player: VideoPlayerType.vimeo,
      source: `https://player.vimeo.com/video/${vimeo}?${key ? `h=${key}&` : ''}autoplay=1&dnt=1`,
    };
  }
  return { player: VideoPlayerType.other, source: url };
}

const playerHosts = /^(?:https?:\/\/)?(?:[\w-]+\.)*(?:youtube\.com|youtu\.be|vimeo\.com)(?:\/|$)/i;

/**
 * Whether the app can embed YouTube and Vimeo. On iOS, any embedded page could call the app's
 * native plugins. YouTube also needs a referrer, which the iOS app can't send.
 */
const canEmbedPlayers = () => globalThis.location?.protocol !== 'capacitor:';

/** Whether a URL must open on YouTube or Vimeo itself. Some pages have no embeddable player. */
export function opensOnVideoSite(url: string): boolean {
  if (!playerHosts.test(url)) return false;
  return !canEmbedPlayers() || parseVideoUrl(url).player === VideoPlayerType.other;
}
