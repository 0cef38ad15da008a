import { integer, nested, real, text } from '#/core/records/fields';
import { DecodingError } from '#/core/records/kinds';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { AccountStatementData } from './replies';

class PointsDesc extends record('PointsDesc', {
  awardName: text(),
}) {}

/** One line of the account statement. */
export class AccountStatementDataModel extends record('AccountStatementDataModel', {
  transaction_created: text(),
  transactionTypeId: integer(),
  pointTransactionId: text(),
  credited: real(),
  debited: real(),
  balance: real().optional(),
  getPointDesc: nested(PointsDesc),
}) {}

export const toAccountStatementDataModel = mapper(AccountStatementData, AccountStatementDataModel, {
  transaction_created: 'transactionCreated',
  pointTransactionId: leftOut,
  credited: ({ credited }) => amountOf(credited) ?? 0,
  debited: ({ debited }) => amountOf(debited) ?? 0,
  balance: ({ balance }) => amountOf(balance),
  getPointDesc: 'pointsDesc',
});

/** An amount that can't be read fails the statement: a wrong balance would be worse than none. */
function amountOf(text = ''): number | undefined {
  if (text.trim() === '') return undefined;
  const amount = Number(text);
  if (!Number.isFinite(amount)) throw new DecodingError(`Not an amount: ${text}`);
  return amount;
}
