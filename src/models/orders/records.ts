import { complete } from '#/core/records/complete';
import { integer, list, text } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { DatumOrders, ItemOrder, ResendVoucherMail, Voucher } from './replies';

export class ItemOrderEntity extends record('ItemOrderEntity', complete(ItemOrder)) {}

export class OrderHistoryEntity extends record('OrderHistoryEntity', {
  ...complete(DatumOrders),
  items: list(ItemOrderEntity),
}) {}

export class VoucherEntity extends record('VoucherEntity', {
  type: text(),
  code: text().secret(),
  pin: text().secret(),
  validity: text(),
}) {}

class ResendVoucherMailEntity extends record('ResendVoucherMailEntity', {
  success: integer(),
  msg: text(),
}) {}

export const toOrderHistoryEntity = mapper(DatumOrders, OrderHistoryEntity);

export const toVoucherEntity = mapper(Voucher, VoucherEntity);

export const toResendVoucherMailEntity = mapper(ResendVoucherMail, ResendVoucherMailEntity);
