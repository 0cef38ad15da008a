import type { OrderHistoryEntity } from '#/models/orders/records';

/** The store may put the address of a picture into quotes. */
export const orderPictureUrl = ({ items: [item] }: OrderHistoryEntity) =>
  item?.productImage.replaceAll('"', '') ?? '';
