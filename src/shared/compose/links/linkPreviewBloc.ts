import { run } from '#/core/operations/run';
import { pause } from '#/core/pause';
import { nested, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { BaseFeatureBloc } from '#/core/state/baseFeatureBloc';
import { ThumbnailInfo } from '#/models/feed/records';
import { getThumbnail } from '#/models/media/operations';
import { GetThumbnailModel } from '#/models/media/records';

export class FeedCommentMessageChanged extends record('FeedCommentMessageChanged', {
  markUpText: text(),
}) {}
export class FeedCommentDeleteThumbnail extends record('FeedCommentDeleteThumbnail', {}) {}

export class LinkPreviewState extends record('LinkPreviewState', {
  /** The first address in the text. */
  address: text(),
  /** What is behind it; without an address of its own there is nothing to show. */
  getThumbnailModel: nested(GetThumbnailModel),
}) {}

const anAddress = /(?<![\w/\-?=%.])(?:(?:https?|ftp):\/\/)?[\w/\-?=%.]+\.[\w/\-?=%.]+/;
const firstAddress = (text: string) => anAddress.exec(text)?.[0] ?? '';

/** Nobody types an address at once. */
const TYPING_MILLISECONDS = 400;

const noPreview = { getThumbnailModel: new GetThumbnailModel() };

/** Looks up the first address that somebody writes, and forgets it when it is deleted again. */
export class LinkPreviewBloc extends BaseFeatureBloc<
  LinkPreviewState,
  FeedCommentMessageChanged | FeedCommentDeleteThumbnail
> {
  /** A text that is written anew may have its preview already. */
  constructor(text = '', known = new ThumbnailInfo()) {
    const { images, ...link } = known;
    const getThumbnailModel = new GetThumbnailModel({ ...link, images: images ? [images] : [] });
    super(new LinkPreviewState({ address: firstAddress(text), getThumbnailModel }));
    this.on(FeedCommentMessageChanged, ({ markUpText }) => {
      const address = firstAddress(markUpText);
      if (address === this.state.address) return;
      this.emit({ address });
      // Whoever writes has not asked for it, so a failure is nothing to report.
      return this.load(() => this.#lookUp(address), { newest: 'preview', reportError: 'never' });
    });
    this.on(FeedCommentDeleteThumbnail, () => this.emit(noPreview));
  }

  async #lookUp(address: string) {
    if (!address) return noPreview;
    await pause(TYPING_MILLISECONDS);
    if (address !== this.state.address) return {};
    return { getThumbnailModel: await run(getThumbnail, address) };
  }
}
