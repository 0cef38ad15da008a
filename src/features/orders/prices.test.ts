import { expect, it } from 'vitest';
import { ItemOrderEntity, OrderHistoryEntity } from '#/models/orders/records';
import { discountText, pointsText } from './prices';

it.each([
  [{ customerDiscountPercent: 12.5, customerTaxesPercent: 3 }, '12.5 % off'],
  [{ customerTaxesPercent: 3 }, '3.0 % Surcharge'],
  [{}, ''],
])('the price of %j has the note "%s"', (item, expectedText) => {
  expect(discountText(new ItemOrderEntity(item))).toBe(expectedText);
});

it.each([
  [2, '750.0'],
  [3, '0'],
])('an order of 750 points with the status %i shows %s', (status, expectedText) => {
  expect(pointsText(new OrderHistoryEntity({ status, userPointsRedeemed: 750 }))).toBe(
    expectedText,
  );
});
