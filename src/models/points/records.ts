/*
 * Converts the transactions of an account statement from text amounts to numbers.
 * `fetchPointsHistory` passes its list to the mapper, which sends the three amounts through
 * `parseAmount`.
 */
import { DecodingError } from '#/core/records/fieldKinds';
import { decimal, integer, nested, string } from '#/core/records/fields';
import { keepDefault, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { AccountStatementData } from './replies';

class PointsDesc extends record('PointsDesc', {
  awardName: string(),
}) {}

export class AccountStatementDataModel extends record('AccountStatementDataModel', {
  transaction_created: string(),
  transactionTypeId: integer(),
  pointTransactionId: string(),
  credited: decimal(),
  debited: decimal(),
  balance: decimal().optional(),
  getPointDesc: nested(PointsDesc),
}) {}

/**
 * `AccountStatementData` has no `pointTransactionId`, hence `keepDefault`.
 */
export const toAccountStatementDataModel = mapper(AccountStatementData, AccountStatementDataModel, {
  transaction_created: 'transactionCreated',
  pointTransactionId: keepDefault,
  // A blank amount counts as 0, and '12.50' becomes 12.5.
  credited: ({ credited }) => parseAmount(credited) ?? 0,
  debited: ({ debited }) => parseAmount(debited) ?? 0,
  // Has no fallback to 0, so that an unknown balance can be told from a balance of 0.
  balance: ({ balance }) => parseAmount(balance),
  getPointDesc: 'pointsDesc',
});

/** Throws if an amount can't be parsed, because a wrong balance would be worse than none. */
function parseAmount(text = ''): number | undefined {
  // Must come before the conversion, because `Number('')` is 0, not `NaN`.
  if (text.trim() === '') return undefined;
  const amount = Number(text);
  // '1,000' ends here, because `Number` returns `NaN` for it.
  if (!Number.isFinite(amount)) throw new DecodingError(`Not an amount: ${text}`);
  return amount;
}
