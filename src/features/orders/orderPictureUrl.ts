import type { OrderHistoryEntity } from '#/models/orders/records';

/** The store sometimes puts the URL in quotes. */
export const orderPictureUrl = ({ items: [item] }: OrderHistoryEntity) =>
  item?.productImage.replaceAll('"', '') ?? '';
