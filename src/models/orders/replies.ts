/*
 * Describes the JSON of the replies about orders and gift cards. Each response wraps a record that
 * carries a success code and the content: a list of orders, a single order, vouchers or just a
 * message. The operations unwrap these layers, and the mappers in `records` convert the content.
 * Properties and keys often differ, so the key is what must match the backend.
 */
import { reply } from '#/core/operations/reply';
import { anyValue, decimal, integer, list, nested, shortText, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

/**
 * Prices, rates and percentages are decimals and may have fractions; ids, the quantity and the
 * status are integers.
 */
export class ItemOrder extends record('ItemOrder', {
  productId: integer('product_id'),
  name: shortText('name'),
  denomination: decimal('denomination'),
  quantity: integer('quantity'),
  productStatus: integer('product_status'),
  vendorId: integer('vendor_id'),
  productImage: string('product_image'),
  productCurrency: string('product_currency'),
  customerDiscountPercent: decimal('customer_discount_percent'),
  customerTaxesPercent: decimal('customer_taxes_percent'),
  productCustomerConversionRate: decimal('product_customer_conversion_rate'),
  productPricing: decimal('product_pricing'),
  customerTaxesValue: decimal('customer_taxes_value'),
  customerDiscountValue: decimal('customer_discount_value'),
  customerDiscountValueProductCurrency: decimal('customer_discount_value_product_currency'),
  customerDiscountTaxesProductCurrency: decimal('customer_discount_taxes_product_currency'),
  productPath: string('product_path'),
}) {}

/**
 * Both the history and the details of an order use this record, so a change affects both. The
 * order id is a text, unlike the ids of products and vendors.
 */
export class DatumOrders extends record('DatumOrders', {
  orderId: string('order_id'),
  orderCreationDate: string('order_creation_date'),
  status: integer('status'),
  statusText: string('status_text'),
  statusColor: string('status_color'),
  statusColorBg: string('status_color_bg'),
  userPointsRedeemed: decimal('user_points_redeemed'),
  customerTotal: decimal('customer_total'),
  userPaid: decimal('user_paid'),
  companyFundPaid: decimal('company_fund_paid'),
  cashCharges: decimal('cash_charges'),
  gatewayFees: decimal('gateway_fees'),
  items: list(ItemOrder, 'items'),
}) {}

/**
 * `user` and `msg` accept a value of any type, so their form can't make the history fail to parse.
 */
export class GetOrderHistory extends record('GetOrderHistory', {
  success: integer('success'),
  data: list(DatumOrders, 'data'),
  user: anyValue('user'),
  msg: anyValue('msg'),
  total: integer('total'),
}) {}

export class OrderHistoryResponseData extends reply(
  'OrderHistoryResponseData',
  'DataOrderHistory',
  {
    getOrderHistory: nested(GetOrderHistory, 'getOrderHistory'),
  },
) {}

/**
 * Here `data` holds a single order, whereas in the history the same key holds a list.
 */
export class OrderDetailsData extends record('OrderDetailsData', {
  success: integer('success'),
  orderDetails: nested(DatumOrders, 'data'),
}) {}

/**
 * The property is named `orderDetails`, but it is read from `getOrderDetails`. `fetchOrderDetails`
 * looks it up by the property name.
 */
export class OrderDetailsResponseData extends reply(
  'OrderDetailsResponseData',
  'OrderDetailsResponse',
  {
    orderDetails: nested(OrderDetailsData, 'getOrderDetails'),
  },
) {}

/** A gift card in an order. */
export class Voucher extends record('Voucher', {
  code: string('code').secret(),
  pin: string('pin').secret(),
  validity: string('validity'),
  type: string('type'),
}) {}

/**
 * `fetchVoucherDetails` in the operations returns only the vouchers; the code and the message
 * beside them aren't passed on.
 */
export class FetchVoucherDetails extends record('FetchVoucherDetails', {
  success: integer('success'),
  msg: string('msg'),
  vouchers: list(Voucher, 'vouchers'),
}) {}

export class GiftCardResponseData extends reply('GiftCardResponseData', 'DataGiftCard', {
  fetchVoucherDetails: nested(FetchVoucherDetails, 'fetchVoucherDetails'),
}) {}

/**
 * Both fields matter for a rejection: the code decides whether there is one, and `msg` becomes its
 * text.
 */
export class ResendVoucherMail extends record('ResendVoucherMail', {
  success: integer('success'),
  msg: string('msg'),
}) {}

export class ResendMailResponseData extends reply('ResendMailResponseData', 'DataResendMail', {
  resendVoucherMail: nested(ResendVoucherMail, 'resendVoucherMail'),
}) {}
