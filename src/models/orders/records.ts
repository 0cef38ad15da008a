/*
 * Defines orders and vouchers as the app uses them, and the mappers that build them from the
 * records in `replies`. Properties are paired by name, so no mapper here needs rules of its own.
 */
import { integer, list, string } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
import { DatumOrders, ItemOrder, ResendVoucherMail, Voucher } from './replies';

export class ItemOrderEntity extends record('ItemOrderEntity', requiredFields(ItemOrder)) {}

/**
 * `items` must follow the spread: it replaces the reply's list with one of converted items.
 */
export class OrderHistoryEntity extends record('OrderHistoryEntity', {
  ...requiredFields(DatumOrders),
  items: list(ItemOrderEntity),
}) {}

/**
 * The fields are declared anew, so the code and PIN need their secret marks here as well as in the
 * reply.
 */
export class VoucherEntity extends record('VoucherEntity', {
  type: string(),
  code: string().secret(),
  pin: string().secret(),
  validity: string(),
}) {}

class ResendVoucherMailEntity extends record('ResendVoucherMailEntity', {
  success: integer(),
  msg: string(),
}) {}

export const toOrderHistoryEntity = mapper(DatumOrders, OrderHistoryEntity);

export const toVoucherEntity = mapper(Voucher, VoucherEntity);

export const toResendVoucherMailEntity = mapper(ResendVoucherMail, ResendVoucherMailEntity);
