/*
 * Describes the responses to the account statement query and to the mutations that transfer
 * points. Amounts remain strings here, and `parseAmount` in `records.ts` converts them later. The
 * statement's reply wraps a list of transactions, while the mutations' replies contain just an
 * `Outcome`.
 */
import { Outcome } from '#/core/operations/mutationOutcome';
import { reply } from '#/core/operations/reply';
import { integer, list, nested, shortText, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class PointsDescResponse extends record('PointsDescResponse', {
  awardName: shortText('award_name'),
}) {}

/** A transaction in the account statement, with the balance after it. */
export class AccountStatementData extends record('AccountStatementData', {
  transactionCreated: string('transaction_created'),
  transactionTypeId: integer('transaction_type_id').withDefault(0),
  credited: string('credited').withDefault('0'),
  debited: string('debited').withDefault('0'),
  balance: string('balance'),
  pointsDesc: nested(PointsDescResponse, 'getPointDesc').withDefault(new PointsDescResponse()),
}) {}

export class PointsHistoryOnTransactionData extends record('PointsHistoryOnTransactionData', {
  success: string('success').withDefault(''),
  accountStatementData: list(AccountStatementData, 'data'),
}) {}

/**
 * `fetchPointsHistory` reads `accountSatementResponse` by this spelling, so rename both together.
 * The key in the response is the string below.
 */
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

/**
 * Used by `addPoints`, `sharePoints` and `removeCoOwner`, which share `addPointsOptions`.
 */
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
