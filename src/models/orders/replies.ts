import { reply } from '#/core/operations/reply';
import { anything, integer, list, nested, real, text, words } from '#/core/records/fields';
import { record } from '#/core/records/record';

/** One product line of an order. */
export class ItemOrder extends record('ItemOrder', {
  productId: integer('product_id'),
  name: words('name'),
  denomination: real('denomination'),
  quantity: integer('quantity'),
  productStatus: integer('product_status'),
  vendorId: integer('vendor_id'),
  productImage: text('product_image'),
  productCurrency: text('product_currency'),
  customerDiscountPercent: real('customer_discount_percent'),
  customerTaxesPercent: real('customer_taxes_percent'),
  productCustomerConversionRate: real('product_customer_conversion_rate'),
  productPricing: real('product_pricing'),
  customerTaxesValue: real('customer_taxes_value'),
  customerDiscountValue: real('customer_discount_value'),
  customerDiscountValueProductCurrency: real('customer_discount_value_product_currency'),
  customerDiscountTaxesProductCurrency: real('customer_discount_taxes_product_currency'),
  productPath: text('product_path'),
}) {}

/** One order. */
export class DatumOrders extends record('DatumOrders', {
  orderId: text('order_id'),
  orderCreationDate: text('order_creation_date'),
  status: integer('status'),
  statusText: text('status_text'),
  statusColor: text('status_color'),
  statusColorBg: text('status_color_bg'),
  userPointsRedeemed: real('user_points_redeemed'),
  customerTotal: real('customer_total'),
  userPaid: real('user_paid'),
  companyFundPaid: real('company_fund_paid'),
  cashCharges: real('cash_charges'),
  gatewayFees: real('gateway_fees'),
  items: list(ItemOrder, 'items'),
}) {}

export class GetOrderHistory extends record('GetOrderHistory', {
  success: integer('success'),
  data: list(DatumOrders, 'data'),
  user: anything('user'),
  msg: anything('msg'),
  total: integer('total'),
}) {}

export class OrderHistoryResponseData extends reply(
  'OrderHistoryResponseData',
  'DataOrderHistory',
  {
    getOrderHistory: nested(GetOrderHistory, 'getOrderHistory'),
  },
) {}

export class OrderDetailsData extends record('OrderDetailsData', {
  success: integer('success'),
  orderDetails: nested(DatumOrders, 'data'),
}) {}

export class OrderDetailsResponseData extends reply(
  'OrderDetailsResponseData',
  'OrderDetailsResponse',
  {
    orderDetails: nested(OrderDetailsData, 'getOrderDetails'),
  },
) {}

/** One gift card of an order. */
export class Voucher extends record('Voucher', {
  code: text('code').secret(),
  pin: text('pin').secret(),
  validity: text('validity'),
  type: text('type'),
}) {}

export class FetchVoucherDetails extends record('FetchVoucherDetails', {
  success: integer('success'),
  msg: text('msg'),
  vouchers: list(Voucher, 'vouchers'),
}) {}

export class GiftCardResponseData extends reply('GiftCardResponseData', 'DataGiftCard', {
  fetchVoucherDetails: nested(FetchVoucherDetails, 'fetchVoucherDetails'),
}) {}

export class ResendVoucherMail extends record('ResendVoucherMail', {
  success: integer('success'),
  msg: text('msg'),
}) {}

export class ResendMailResponseData extends reply('ResendMailResponseData', 'DataResendMail', {
  resendVoucherMail: nested(ResendVoucherMail, 'resendVoucherMail'),
}) {}
