import { withoutQuery } from '#/core/urls/url';
import { ThumbnailInfo } from '#/models/feed/records';
import type { GetThumbnailModel } from '#/models/media/records';

/** What a text shows of a page. The query of a picture may say who has looked the page up. */
export const toLinkCard = ({ images, ogImage, title, description, type, url }: GetThumbnailModel) =>
  new ThumbnailInfo({ images: withoutQuery(ogImage) || images[0], title, description, type, url });
