import { run } from '#/core/operations/run';
import { boolean, nested, string } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { sleep } from '#/core/sleep';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { ThumbnailInfo } from '#/models/feed/records';
import { getThumbnail } from '#/models/media/operations';
import { GetThumbnailModel } from '#/models/media/records';
import { findFirstUrl } from './findFirstUrl';
import { toLinkCard } from './toLinkCard';

export class LinksChanged extends record('LinksChanged', { text: string() }) {}
/** Shows a video instead of the link in the text. */
export class LinkPicked extends record('LinkPicked', {
  getThumbnailModel: nested(GetThumbnailModel),
}) {}
export class LinkLeftOut extends record('LinkLeftOut', {}) {}

export class LinkPreviewState extends record('LinkPreviewState', {
  /** The first URL in the text, once its preview has loaded. */
  address: string(),
  /** The preview. It is hidden if its `url` is empty. */
  card: nested(ThumbnailInfo),
  /** Whether the user has selected a video. Links in the text don't replace it. */
  isPicked: boolean(),
}) {}

const isSame = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** Milliseconds without typing after which a preview is loaded. */
const DEBOUNCE_MS = 400;
/** Milliseconds for which sending waits for the preview. */
const LOAD_TIMEOUT_MS = 4000;

const emptyCard = { card: new ThumbnailInfo() };

export interface LinkOptions {
  /** Whether to ignore URLs in the text. */
  readonly ignoresText?: boolean;
  /** Whether to keep the preview when its URL is deleted. Many users paste a URL only to get the preview. */
  readonly staysWithoutUrl?: boolean;
}

export class LinkPreviewBloc extends BaseFeatureBloc<
  LinkPreviewState,
  LinksChanged | LinkPicked | LinkLeftOut
> {
  /** The URL of the last requested preview. */
  #requestedUrl: string;
  #pendingLoad: Promise<void> | undefined;

  constructor(
    { ignoresText, staysWithoutUrl }: LinkOptions = {},
    initialState = new LinkPreviewState(),
  ) {
    super(initialState);
    this.#requestedUrl = initialState.address;
    this.on(LinksChanged, ({ text }) => {
      const url = findFirstUrl(text) || (staysWithoutUrl ? this.#requestedUrl : '');
      if (ignoresText || this.state.isPicked || isSame(url, this.#requestedUrl)) return;
      this.#requestedUrl = url;
      this.#pendingLoad = this.load(() => this.#loadPreview(url));
      return this.#pendingLoad;
    });
    this.on(LinkPicked, ({ getThumbnailModel }) => {
      this.#requestedUrl = '';
      this.emit({ card: toLinkCard(getThumbnailModel), isPicked: true, address: '' });
    });
    this.on(LinkLeftOut, () => this.emit({ ...emptyCard, isPicked: false }));
  }

  /** Waits for the preview of a URL that was entered just before sending. */
  async waitForPreview(): Promise<LinkPreviewState> {
    const timeout = sleep(LOAD_TIMEOUT_MS).then(() => !this.state.isPicked);
    // After the timeout, the visible preview still belongs to the previous URL.
    const isStale = await Promise.race([this.#pendingLoad, timeout]);
    return isStale ? this.state.copyWith(emptyCard) : this.state;
  }

  async #loadPreview(url: string) {
    if (!url) return { ...emptyCard, address: url };
    await sleep(DEBOUNCE_MS);
    const isCurrent = () => url === this.#requestedUrl;
    if (!isCurrent()) return {};
    try {
      const card = toLinkCard(await run(getThumbnail, url));
      return isCurrent() ? { card, address: url } : {};
    } catch {
      // Don't report the error, because the user hasn't requested a preview. The next change of the text
      // retries it.
      if (!isCurrent()) return {};
      this.#requestedUrl = '';
      return { ...emptyCard, address: '' };
    }
  }
}
