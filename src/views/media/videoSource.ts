import { VideoPlayerType } from '#/models/enumerations';

const youtubeId =
  /(?:youtube(?:-nocookie)?\.com\/(?:watch\?(?:[^\s#]*&)?v=|(?:embed|v|shorts|live)\/)|youtu\.be\/)([\w-]+)/;
const youtubeList = /youtube\.com\/playlist\?(?:[^\s#]*&)?list=([\w-]+)/;
/** Other numbers in its addresses are those of events, showcases and groups. */
const vimeoId =
  /vimeo\.com\/(?:channels\/[\w%-]+\/|(?:[\w%-]+\/)*videos?\/)?(\d+)(?![\w-]|\/videos?\/)(?:\/([\da-f]+)\b)?/;
/** A video that is shown only to those who have its link doesn't play without this part of it. */
const vimeoKey = /[?&]h=([\da-f]+)/;

interface VideoSource {
  readonly player: VideoPlayerType;
  /** What the player is to load; for a host's player a page made for being embedded. */
  readonly source: string;
}

const youtubeVideo = (video: string): VideoSource => ({
  player: VideoPlayerType.youtube,
  source: `https://www.youtube-nocookie.com/embed/${video}autoplay=1&playsinline=1&rel=0`,
});

/** No host names a video further back, and a search takes a time that grows with the square. */
const MAX_SEARCHED_LENGTH = 2_000;

/** Chooses the player by the address. Only the id of a video gets into a host's address. */
export function parseVideoUrl(address: string): VideoSource {
  const searched = address.slice(0, MAX_SEARCHED_LENGTH);
  const youtube = youtubeId.exec(searched)?.[1];
  if (youtube) return youtubeVideo(`${youtube}?`);
  const list = youtubeList.exec(searched)?.[1];
  if (list) return youtubeVideo(`videoseries?list=${list}&`);
  const [, vimeo, key = vimeoKey.exec(searched)?.[1]] = vimeoId.exec(searched) ?? [];
  if (vimeo) {
    return {
      player: VideoPlayerType.vimeo,
      source: `https://player.vimeo.com/video/${vimeo}?${key ? `h=${key}&` : ''}autoplay=1&dnt=1`,
    };
  }
  return { player: VideoPlayerType.other, source: address };
}

const playerHosts = /^(?:https?:\/\/)?(?:[\w-]+\.)*(?:youtube\.com|youtu\.be|vimeo\.com)(?:\/|$)/i;

/**
 * An iPhone hears what any frame in the app's page asks of the app's plugins, and these players belong to
 * other websites. YouTube's also wants to be told which website shows it, and the app there is none.
 */
const canEmbedPlayers = () => globalThis.location?.protocol !== 'capacitor:';

/** Other pages of these hosts, such as clips and channels, have no player but their own. */
export function opensOnVideoSite(address: string): boolean {
  if (!playerHosts.test(address)) return false;
  return !canEmbedPlayers() || parseVideoUrl(address).player === VideoPlayerType.other;
}
