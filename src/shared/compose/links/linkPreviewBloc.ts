import { run } from '#/core/operations/run';
import { pause } from '#/core/pause';
import { nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { ThumbnailInfo } from '#/models/feed/records';
import { getThumbnail } from '#/models/media/operations';
import { GetThumbnailModel } from '#/models/media/records';
import { firstAddress } from './firstAddress';

export class LinksChanged extends record('LinksChanged', { text: text() }) {}
/** A film takes the place of whatever the text links to. */
export class LinkPicked extends record('LinkPicked', {
  getThumbnailModel: nested(GetThumbnailModel),
}) {}
export class LinkLeftOut extends record('LinkLeftOut', {}) {}

export class LinkPreviewState extends record('LinkPreviewState', {
  /** The first address in the text, looked up or to be. */
  address: text(),
  /** What is behind it; without an address of its own there is nothing to show. */
  getThumbnailModel: nested(GetThumbnailModel),
  /** Addresses in the text don't replace it, as with a film that was embedded. */
  isPicked: truth(),
}) {}

const isSame = (one: string, other: string) => one.toLowerCase() === other.toLowerCase();

/** How long the user must pause before an address is looked up. */
const TYPING_MILLISECONDS = 400;
/** As long as a text can wait for its card. */
const PATIENCE_MILLISECONDS = 4000;

const noPreview = { getThumbnailModel: new GetThumbnailModel() };

export interface LinkOptions {
  /** What a text that is written anew, or sent on, has with it already. */
  readonly known?: ThumbnailInfo;
  /** Addresses in the text don't replace the `known` one. */
  readonly isFixed?: boolean;
  /** Many paste an address to get its preview, and then delete the address. */
  readonly outlivesAddress?: boolean;
}

/** The preview that a text has with it, as a new one would be. */
export const linkOf = ({ images, ...link }: ThumbnailInfo) =>
  new GetThumbnailModel({ ...link, images: images ? [images] : [] });

/** Looks up the first address in a text, for the preview below it. */
export class LinkPreviewBloc extends BaseFeatureBloc<
  LinkPreviewState,
  LinksChanged | LinkPicked | LinkLeftOut
> {
  /** The preview that the text began with. */
  readonly first: GetThumbnailModel;
  #search: Promise<void> | undefined;

  constructor(text = '', options: LinkOptions = {}, kept?: LinkPreviewState) {
    const { known = new ThumbnailInfo(), isFixed = false, outlivesAddress } = options;
    const getThumbnailModel = linkOf(known);
    const address = firstAddress(text);
    super(kept ?? new LinkPreviewState({ address, getThumbnailModel, isPicked: isFixed }));
    this.first = getThumbnailModel;

    this.on(LinksChanged, ({ text }) => {
      const address = firstAddress(text) || (outlivesAddress ? this.state.address : '');
      if (this.state.isPicked || isSame(address, this.state.address)) return;
      this.emit({ address });
      this.#search = this.load(() => this.#lookUp(address));
      return this.#search;
    });
    this.on(LinkPicked, (picked) => this.emit({ ...picked, isPicked: true, address: '' }));
    this.on(LinkLeftOut, () => this.emit({ ...noPreview, isPicked: isFixed }));
  }

  /** What goes out with the text, also where its address was written a moment ago. */
  async preview(): Promise<GetThumbnailModel> {
    const late = pause(PATIENCE_MILLISECONDS).then(() => !this.state.isPicked);
    // The card on the screen is still that of the address before.
    const isOutdated = await Promise.race([this.#search, late]);
    return isOutdated ? noPreview.getThumbnailModel : this.state.getThumbnailModel;
  }

  async #lookUp(address: string) {
    if (!address) return noPreview;
    await pause(TYPING_MILLISECONDS);
    const isWanted = () => address === this.state.address;
    if (!isWanted()) return {};
    try {
      const getThumbnailModel = await run(getThumbnail, address);
      return isWanted() ? { getThumbnailModel } : {};
    } catch {
      // The user hasn't asked for a preview: nothing is reported, and the next letter tries again.
      return isWanted() ? { ...noPreview, address: '' } : {};
    }
  }
}
