import {
  DatumOrders,
  GiftCardResponseData,
  OrderDetailsResponseData,
  OrderHistoryResponseData,
  ResendMailResponseData,
  Voucher,
} from '#/models/orders/replies';
import { answer, fill } from '../api/answer';
import type { Context, Operations } from '../api/operation';
import { pageOf, textIn } from '../api/variables';
import { type Order, priceOf, stateOf } from '../company/orders/order';
import { orders } from '../company/orders/orders';
import { inPounds, pictureOf } from '../company/orders/vouchers';

export const operations: Operations = {
  'redemption_mobile.query.order_history': (variables, context) => {
    const keyword = textIn(variables, 'keyword').trim().toLowerCase();
    const found = orders(context.company)
      .of(context.user)
      .filter(({ id, voucher }) => `${id} ${voucher.name}`.toLowerCase().includes(keyword));
    return answer(OrderHistoryResponseData, {
      getOrderHistory: {
        success: 1,
        total: found.length,
        data: pageOf(found, variables).map((order) => entryOf(order, context)),
      },
    });
  },

  'redemption.query.order_details': (variables, context) => {
    const order = orders(context.company).find(context.user, textIn(variables, 'id'));
    return answer(OrderDetailsResponseData, {
      orderDetails: {
        success: order ? 1 : 0,
        orderDetails: order && entryOf(order, context),
      },
    });
  },

  'redemption_mobile.query.fetch_card_details': (variables, { company, user, address }) => {
    const order = orders(company).find(user, textIn(variables, 'id'));
    // A real backend verifies this hash. The local backend only checks its format.
    const isFromApp = /^[0-9a-f]{64}$/.test(textIn(variables, 'hash'));
    const cards = order && isFromApp && !order.isCancelled ? order.cards : [];
    const isPage = order?.voucher.form === 'page';
    const vouchers = cards.map(
      ({ code, pin, validUntil }) =>
        new Voucher({
          code: isPage ? address(`gift-card/${code}`) : code,
          pin,
          validity: validUntil.toISOString(),
          type: isPage ? 'url' : 'code',
        }),
    );
    const success = vouchers.length > 0 ? 1 : 0;
    return answer(GiftCardResponseData, { fetchVoucherDetails: { success, vouchers } });
  },

  'redemption_mobile.mutation.resend_mail': (variables, { company, user }) => {
    const hasCards = orders(company).find(user, textIn(variables, 'id'))?.cards.length;
    const resendVoucherMail = hasCards
      ? { success: 1, msg: `The gift cards are on their way to ${user.email}.` }
      : { success: 0, msg: 'This order has no gift cards.' };
    return answer(ResendMailResponseData, { resendVoucherMail });
  },
};

const states = {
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

function entryOf(order: Order, { media }: Context): DatumOrders {
  const { id, placedAt, quantity, voucher } = order;
  const price = inPounds(voucher.points);
  const { worth = price } = voucher;
  const difference = (100 * (price - worth)) / worth;
  return fill(DatumOrders, {
    ...states[stateOf(order)],
    orderId: id,
    orderCreationDate: placedAt.toISOString(),
    userPointsRedeemed: priceOf(order),
    customerTotal: price * quantity,
    userPaid: 0,
    companyFundPaid: 0,
    cashCharges: 0,
    gatewayFees: 0,
    items: [
      {
        productId: voucher.id,
        name: voucher.name,
        denomination: worth,
        quantity,
        productStatus: 1,
        vendorId: vendors[voucher.form],
        productImage: media(pictureOf(voucher)),
        productCurrency: 'gbp',
        customerDiscountPercent: Math.max(0, -difference),
        customerTaxesPercent: Math.max(0, difference),
        productCustomerConversionRate: 1,
        productPricing: price,
        productPath: '/home/redemption/catalog',
      },
    ],
  });
}
