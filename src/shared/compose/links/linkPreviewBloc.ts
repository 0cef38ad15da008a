import { run } from '#/core/operations/run';
import { pause } from '#/core/pause';
import { nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { ThumbnailInfo } from '#/models/feed/records';
import { getThumbnail } from '#/models/media/operations';
import { GetThumbnailModel } from '#/models/media/records';
import { cardOf } from './cardOf';
import { firstAddress } from './firstAddress';

export class LinksChanged extends record('LinksChanged', { text: text() }) {}
/** A film takes the place of whatever the text links to. */
export class LinkPicked extends record('LinkPicked', {
  getThumbnailModel: nested(GetThumbnailModel),
}) {}
export class LinkLeftOut extends record('LinkLeftOut', {}) {}

export class LinkPreviewState extends record('LinkPreviewState', {
  /** The first address in the text, once it has been looked up. */
  address: text(),
  /** What is behind it; without an address of its own there is nothing to show. */
  card: nested(ThumbnailInfo),
  /** Addresses in the text don't replace it, as with a film that was embedded. */
  isPicked: truth(),
}) {}

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** How long the user must pause before an address is looked up. */
const TYPING_MILLISECONDS = 400;
/** As long as a text can wait for its card. */
const PATIENCE_MILLISECONDS = 4000;

const noCard = { card: new ThumbnailInfo() };

export interface LinkOptions {
  /** No address in the text brings another one. */
  readonly isFixed?: boolean;
  /** Many paste an address to get its preview, and then delete the address. */
  readonly outlivesAddress?: boolean;
}

/** Looks up the first address in a text, for the preview below it. */
export class LinkPreviewBloc extends BaseFeatureBloc<
  LinkPreviewState,
  LinksChanged | LinkPicked | LinkLeftOut
> {
  /** The address that is looked up, or was. */
  #wanted: string;
  #search: Promise<void> | undefined;

  constructor({ isFixed, outlivesAddress }: LinkOptions = {}, first = new LinkPreviewState()) {
    super(first);
    this.#wanted = first.address;
    this.on(LinksChanged, ({ text }) => {
      const address = firstAddress(text) || (outlivesAddress ? this.#wanted : '');
      if (isFixed || this.state.isPicked || isSame(address, this.#wanted)) return;
      this.#wanted = address;
      this.#search = this.load(() => this.#lookUp(address));
      return this.#search;
    });
    this.on(LinkPicked, ({ getThumbnailModel }) => {
      this.#wanted = '';
      this.emit({ card: cardOf(getThumbnailModel), isPicked: true, address: '' });
    });
    this.on(LinkLeftOut, () => this.emit({ ...noCard, isPicked: false }));
  }

  /** What goes out with the text, also where its address was written a moment ago. */
  async settled(): Promise<LinkPreviewState> {
    const late = pause(PATIENCE_MILLISECONDS).then(() => !this.state.isPicked);
    // The card on the screen is still that of the address before.
    const isOutdated = await Promise.race([this.#search, late]);
    return isOutdated ? this.state.copyWith(noCard) : this.state;
  }

  async #lookUp(address: string) {
    if (!address) return { ...noCard, address };
    await pause(TYPING_MILLISECONDS);
    const isWanted = () => address === this.#wanted;
    if (!isWanted()) return {};
    try {
      const card = cardOf(await run(getThumbnail, address));
      return isWanted() ? { card, address } : {};
    } catch {
      // The user hasn't asked for a preview: nothing is reported, and the next letter tries again.
      if (!isWanted()) return {};
      this.#wanted = '';
      return { ...noCard, address: '' };
    }
  }
}
