import { Outcome } from '#/core/operations/outcome';
import { reply } from '#/core/operations/reply';
import { integer, list, nested, text, words } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class PointsDescResponse extends record('PointsDescResponse', {
  awardName: words('award_name'),
}) {}

/** One line of the statement, with the balance after it. */
export class AccountStatementData extends record('AccountStatementData', {
  transactionCreated: text('transaction_created'),
  transactionTypeId: integer('transaction_type_id').or(0),
  credited: text('credited').or('0'),
  debited: text('debited').or('0'),
  balance: text('balance'),
  pointsDesc: nested(PointsDescResponse, 'getPointDesc').or(new PointsDescResponse()),
}) {}

export class PointsHistoryOnTransactionData extends record('PointsHistoryOnTransactionData', {
  success: text('success').or(''),
  accountStatementData: list(AccountStatementData, 'data'),
}) {}

export class AccountStatementResponseData extends reply(
  'AccountStatementResponseData',
  'PointsHistoryOnTransaction',
  {
    accountSatementResponse: nested(
      PointsHistoryOnTransactionData,
      'getPointsHistoryOnTransaction',
    ),
  },
) {}

export class AddPointsResponse extends reply('AddPointsResponse', 'AddPoint', {
  addCoOwnerPoints: nested(Outcome, 'addPoints'),
}) {}

export class AddPointsFromOwnGPBudgetResponse extends reply(
  'AddPointsFromOwnGPBudgetResponse',
  'AddPointsFromOwnGPBudget',
  {
    addPointsFromOwnGeneralBudget: nested(Outcome, 'addPointsFromOwnGeneralBudget'),
  },
) {}
