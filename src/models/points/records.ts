import { integer, nested, real, text } from '#/core/records/fields';
import { record } from '#/core/records/record';
import type { SuperAdminEmployeeDomain } from '#/models/people/records';

export class PointsDesc extends record('PointsDesc', {
  awardName: text(),
}) {}

/** What the pages that give or request points hand on; it equals only itself. */
export class PointsShareSelection {
  constructor(
    readonly balance: string,
    readonly budgetId: string,
    readonly employees: readonly SuperAdminEmployeeDomain[],
  ) {}
}

/** One line of the account statement. */
export class AccountStatementDataModel extends record('AccountStatementDataModel', {
  transaction_created: text(),
  transactionTypeId: integer(),
  pointTransactionId: text(),
  credited: real(),
  debited: real(),
  balance: real(),
  getPointDesc: nested(PointsDesc),
}) {}

/** What came of giving or requesting points. */
export class AddPointsDomain extends record('AddPointsDomain', {
  message: text(),
  success: integer(),
}) {}
