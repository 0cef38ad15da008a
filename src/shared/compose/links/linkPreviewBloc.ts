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
/** A film takes the place of whatever the text links to. */
export class LinkPicked extends record('LinkPicked', {
  getThumbnailModel: nested(GetThumbnailModel),
}) {}
export class LinkLeftOut extends record('LinkLeftOut', {}) {}

export class LinkPreviewState extends record('LinkPreviewState', {
  /** The first address in the text, once it has been looked up. */
  address: string(),
  /** What is behind it; without an address of its own there is nothing to show. */
  card: nested(ThumbnailInfo),
  /** Addresses in the text don't replace it, as with a film that was embedded. */
  isPicked: boolean(),
}) {}

const isSame = (a: string, b: string) => a.toLowerCase() === b.toLowerCase();

/** How long the user must pause before an address is looked up. */
const DEBOUNCE_MS = 400;
/** As long as a text can wait for its card. */
const LOAD_TIMEOUT_MS = 4000;

const emptyCard = { card: new ThumbnailInfo() };

export interface LinkOptions {
  /** No address in the text brings another one. */
  readonly ignoresText?: boolean;
  /** Many paste an address to get its preview, and then delete the address. */
  readonly staysWithoutUrl?: boolean;
}

/** Looks up the first address in a text, for the preview below it. */
export class LinkPreviewBloc extends BaseFeatureBloc<
  LinkPreviewState,
  LinksChanged | LinkPicked | LinkLeftOut
> {
  /** The address that is looked up, or was. */
  #wanted: string;
  #search: Promise<void> | undefined;

  constructor({ ignoresText, staysWithoutUrl }: LinkOptions = {}, first = new LinkPreviewState()) {
    super(first);
    this.#wanted = first.address;
    this.on(LinksChanged, ({ text }) => {
      const address = findFirstUrl(text) || (staysWithoutUrl ? this.#wanted : '');
      if (ignoresText || this.state.isPicked || isSame(address, this.#wanted)) return;
      this.#wanted = address;
      this.#search = this.load(() => this.#lookUp(address));
      return this.#search;
    });
    this.on(LinkPicked, ({ getThumbnailModel }) => {
      this.#wanted = '';
      this.emit({ card: toLinkCard(getThumbnailModel), isPicked: true, address: '' });
    });
    this.on(LinkLeftOut, () => this.emit({ ...emptyCard, isPicked: false }));
  }

  /** What goes out with the text, also where its address was written a moment ago. */
  async waitForPreview(): Promise<LinkPreviewState> {
    const late = sleep(LOAD_TIMEOUT_MS).then(() => !this.state.isPicked);
    // The card on the screen is still that of the address before.
    const isOutdated = await Promise.race([this.#search, late]);
    return isOutdated ? this.state.copyWith(emptyCard) : this.state;
  }

  async #lookUp(address: string) {
    if (!address) return { ...emptyCard, address };
    await sleep(DEBOUNCE_MS);
    const isWanted = () => address === this.#wanted;
    if (!isWanted()) return {};
    try {
      const card = toLinkCard(await run(getThumbnail, address));
      return isWanted() ? { card, address } : {};
    } catch {
      // The user hasn't asked for a preview: nothing is reported, and the next letter tries again.
      if (!isWanted()) return {};
      this.#wanted = '';
      return { ...emptyCard, address: '' };
    }
  }
}
