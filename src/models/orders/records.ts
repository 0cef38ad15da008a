import { integer, list, real, text } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { DatumOrders, ResendVoucherMail, Voucher } from './replies';

export class ItemOrderEntity extends record('ItemOrderEntity', {
  productId: integer(),
  name: text(),
  denomination: real(),
  quantity: integer(),
  productStatus: integer(),
  vendorId: integer(),
  productImage: text(),
  productCurrency: text(),
  customerDiscountPercent: real(),
  customerTaxesPercent: real(),
  productCustomerConversionRate: real(),
  productPricing: real(),
  customerTaxesValue: real(),
  customerDiscountValue: real(),
  customerDiscountValueProductCurrency: real(),
  customerDiscountTaxesProductCurrency: real(),
  productPath: text(),
}) {}

export class OrderHistoryEntity extends record('OrderHistoryEntity', {
  orderId: text(),
  orderCreationDate: text(),
  status: integer(),
  statusText: text(),
  statusColor: text(),
  statusColorBg: text(),
  userPointsRedeemed: real(),
  customerTotal: real(),
  userPaid: real(),
  companyFundPaid: real(),
  cashCharges: real(),
  gatewayFees: real(),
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
