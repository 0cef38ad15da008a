/*
 * Answers requests about the gift card and parcel orders of the current user: the order history, a
 * single order, its card codes and the mail with the cards. Orders are looked up through
 * `orders(company)` together with the user, and nothing here changes them. History and details
 * share toOrder, which combines the order with its voucher, display state and price figures. A
 * missing order isn't an exception but a reply with success 0.
 */
import {
  DatumOrders,
  GiftCardResponseData,
  OrderDetailsResponseData,
  OrderHistoryResponseData,
  ResendMailResponseData,
  Voucher,
} from '#/models/orders/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationContext, OperationTable } from '../api/operation';
import { getPage, getText } from '../api/variables';
import { getOrderPrice, getOrderState, type Order } from '../company/orders/order';
import { orders } from '../company/orders/orders';
import { getVoucherPicture, pointsToPounds } from '../company/orders/vouchers';

export const operations: OperationTable = {
  'redemption_mobile.query.order_history': (variables, context) => {
    const keyword = getText(variables, 'keyword').trim().toLowerCase();
    // Id and name are joined, so one keyword can match either of them. If the keyword is blank,
    // each order matches, because any text includes the empty text.
    const matches = orders(context.company)
      .listFor(context.user)
      .filter(({ id, voucher }) => `${id} ${voucher.name}`.toLowerCase().includes(keyword));
    return createReply(OrderHistoryResponseData, {
      getOrderHistory: {
        success: 1,
        total: matches.length,
        data: getPage(matches, variables).map((order) => toOrder(order, context)),
      },
    });
  },

  'redemption.query.order_details': (variables, context) => {
    const order = orders(context.company).find(context.user, getText(variables, 'id'));
    return createReply(OrderDetailsResponseData, {
      orderDetails: {
        success: order ? 1 : 0,
        orderDetails: order && toOrder(order, context),
      },
    });
  },

  'redemption_mobile.query.fetch_card_details': (variables, { company, user, baseUrl }) => {
    const order = orders(company).find(user, getText(variables, 'id'));
    // A real backend verifies this hash. The local backend only checks its format.
    const isFromApp = /^[0-9a-f]{64}$/.test(getText(variables, 'hash'));
    // Three conditions must hold before codes go out: the order exists, the hash has the right
    // format and the order isn't cancelled. Otherwise the list is empty, which leads to success 0
    // below.
    const cards = order && isFromApp && !order.isCancelled ? order.cards : [];
    // For vouchers of the form 'page', the code becomes the last part of a web address and the
    // type is 'url'. For other forms the bare code is sent.
    const isPage = order?.voucher.form === 'page';
    const vouchers = cards.map(
      ({ code, pin, validUntil }) =>
        new Voucher({
          code: isPage ? baseUrl(`gift-card/${code}`) : code,
          pin,
          validity: validUntil.toISOString(),
          type: isPage ? 'url' : 'code',
        }),
    );
    const success = vouchers.length > 0 ? 1 : 0;
    return createReply(GiftCardResponseData, { fetchVoucherDetails: { success, vouchers } });
  },

  'redemption_mobile.mutation.resend_mail': (variables, { company, user }) => {
    // A missing order gives undefined and an order without cards gives 0. Both are falsy, so they
    // share the second message.
    const hasCards = orders(company).find(user, getText(variables, 'id'))?.cards.length;
    const resendVoucherMail = hasCards
      ? { success: 1, msg: `The gift cards are on their way to ${user.email}.` }
      : { success: 0, msg: 'This order has no gift cards.' };
    return createReply(ResendMailResponseData, { resendVoucherMail });
  },
};

/**
 * The keys must cover the results of getOrderState, because toOrder uses the result as a key and
 * spreads the entry into the reply. The field names are therefore those of DatumOrders.
 */
const orderStates = {
  sent: { status: 1, statusText: 'On its way', statusColor: '#9A5B00', statusColorBg: '#FFF1D6' },
  done: { status: 2, statusText: 'Delivered', statusColor: '#0B7A43', statusColorBg: '#E3FFF3' },
  cancelled: {
    status: 3,
    statusText: 'Cancelled',
    statusColor: '#B3261E',
    statusColorBg: '#FFEBEB',
  },
};

/** Codes for the type of an order. The app shows gift cards, but not parcels. */
const vendors = { card: 1, page: 1, parcel: 2 };

function toOrder(order: Order, { mediaUrl }: OperationContext): DatumOrders {
  const { id, placedAt, quantity, voucher } = order;
  const price = pointsToPounds(voucher.points);
  const { valueInPounds = price } = voucher;
  // Compares the price with the value of the voucher, which equals the price if the voucher states
  // none. A price of 22 for a value of 20 gives 100 * 2 / 20 = 10, sent as 10 percent tax and no
  // discount. A price of 18 gives -10, sent as a 10 percent discount and no tax. The value is the
  // divisor, so it must not be 0.
  const surchargePercent = (100 * (price - valueInPounds)) / valueInPounds;
  return createRecord(DatumOrders, {
    ...orderStates[getOrderState(order)],
    orderId: id,
    orderCreationDate: placedAt.toISOString(),
    userPointsRedeemed: getOrderPrice(order),
    customerTotal: price * quantity,
    userPaid: 0,
    companyFundPaid: 0,
    cashCharges: 0,
    gatewayFees: 0,
    items: [
      {
        productId: voucher.id,
        name: voucher.name,
        denomination: valueInPounds,
        quantity,
        productStatus: 1,
        vendorId: vendors[voucher.form],
        productImage: mediaUrl(getVoucherPicture(voucher)),
        productCurrency: 'gbp',
        customerDiscountPercent: Math.max(0, -surchargePercent),
        customerTaxesPercent: Math.max(0, surchargePercent),
        productCustomerConversionRate: 1,
        productPricing: price,
        productPath: '/home/redemption/catalog',
      },
    ],
  });
}
