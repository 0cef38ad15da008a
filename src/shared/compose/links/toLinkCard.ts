import { withoutQuery } from '#/core/urls/url';
import { ThumbnailInfo } from '#/models/feed/records';
import type { GetThumbnailModel } from '#/models/media/records';

/** Returns the preview of a page. The query of the image URL is removed, because it may contain a user id. */
export const toLinkCard = ({ images, ogImage, title, description, type, url }: GetThumbnailModel) =>
  new ThumbnailInfo({ images: withoutQuery(ogImage) || images[0], title, description, type, url });
