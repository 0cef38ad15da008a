import { complete } from '#/core/records/complete';
import { wholeNumber } from '#/core/records/conversions';
import { held, heldList, integer, list, nested, real, text, truth } from '#/core/records/fields';
import { leftOut, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import {
  type BudgetAwardDataModel,
  BudgetDefaultUsers,
  BudgetOwner,
  EntityUserModel,
  GetBudgetData,
  GetBudgetListData,
  GetBudgetRequestListData,
  RequestedByYou,
  RequestedByYouRequesterName,
  type SelectBudgetDataModel,
  ShareBudgetCoOwnerData,
  Spl,
} from './replies';

/** One award of a budget. Like the two classes below, it equals only itself. */
export class AwardDataModel {
  constructor(
    readonly awardId = '',
    readonly name = '',
    readonly icon = '',
    readonly isSelected = false,
  ) {}

  toString(): string {
    const { awardId, name, icon, isSelected } = this;
    return `AwardDataModel{awardId: ${awardId}, name: ${name}, icon: ${icon}, isSelected: ${isSelected}}`;
  }
}

/** The award that a special budget is tied to. */
class AwardListEntity {
  constructor(
    readonly awardId = '',
    readonly name = '',
  ) {}
}

/** A budget that can pay for a nomination. */
class SelectBudgetEntity {
  constructor(
    readonly budgetId = 0,
    readonly name = '',
    readonly balance = 0,
  ) {}
}

class BudgetOwnerDomain extends record('BudgetOwnerDomain', complete(BudgetOwner)) {}

/** One budget, from the list or read in detail; each source fills its own fields. */
export class BudgetDomain extends record('BudgetDomain', {
  budgetId: integer(),
  name: text(),
  description: text(),
  entityId: text(),
  balance: integer(),
  action: integer(),
  subTitle: text(),
  startDate: text(),
  endDate: text(),
  awards: text(),
  isShowTitle: truth(),
  isGeneralBudget: truth(),
  status: integer(),
  isDateValidity: integer(),
  isCompanyBudget: integer(),
  isAutomatedBudget: integer(),
  editable: integer(),
  awardList: held<AwardListEntity>(),
  budgetOwner: nested(BudgetOwnerDomain).optional(),
  awardDataList: heldList<AwardDataModel>(),
}) {}

/** Special budgets, tied to an award, and general ones. */
export class BudgetListDataModel extends record('BudgetListDataModel', {
  spl: list(BudgetDomain),
  gen: list(BudgetDomain),
  totalSpl: text().or('0'),
  checkAccess: truth(),
}) {}

class RequestedByYouRequesterNameModel extends record(
  'RequestedByYouRequesterNameModel',
  complete(RequestedByYouRequesterName),
) {}

export class RequestedByYouModel extends record('RequestedByYouModel', {
  ...complete(RequestedByYou),
  requesterName: nested(RequestedByYouRequesterNameModel),
}) {}

/** Requests for points that colleagues made to the user, and those that the user made. */
class GetBudgetRequestListDataModel extends record('GetBudgetRequestListDataModel', {
  requestedFromYou: list(RequestedByYouModel),
  requestedByYou: list(RequestedByYouModel),
  totalFromYou: integer(),
  totalByYou: integer(),
}) {}

export class BudgetDefaultUsersModel extends record(
  'BudgetDefaultUsersModel',
  complete(BudgetDefaultUsers),
) {}

class EntityUserDomain extends record('EntityUserDomain', complete(EntityUserModel)) {}

export class ShareBudgetCoOwnerDomain extends record('ShareBudgetCoOwnerDomain', {
  entityId: text(),
  balance: real(),
  isCreator: truth(),
  isLongPressSelected: truth(),
  entityUser: nested(EntityUserDomain),
}) {}

function toAwardDataModel({ awardId, name, icon }: BudgetAwardDataModel): AwardDataModel {
  return new AwardDataModel(awardId, name, icon);
}

export function toSelectBudgetEntity(reply: SelectBudgetDataModel): SelectBudgetEntity {
  return new SelectBudgetEntity(reply.budgetId, reply.name, reply.balance);
}

export const toBudgetDomainFromSpl = mapper(Spl, BudgetDomain, {
  subTitle: leftOut,
  awards: leftOut,
  status: leftOut,
  isDateValidity: ({ isDateValidity }) => wholeNumber(isDateValidity),
  editable: leftOut,
  awardList: ({ awardList }) => new AwardListEntity(awardList?.awardId, awardList?.name),
  budgetOwner: leftOut,
  awardDataList: ({ awardDataList }) => awardDataList?.map(toAwardDataModel),
});

export const toBudgetDomain = mapper(
  GetBudgetData,
  BudgetDomain,
  {
    entityId: leftOut,
    balance: leftOut,
    action: leftOut,
    subTitle: leftOut,
    isShowTitle: leftOut,
    isGeneralBudget: leftOut,
    isAutomatedBudget: leftOut,
    awardList: leftOut,
    budgetOwner: ({ budgetOwner }) => budgetOwner ?? new BudgetOwnerDomain(),
    awardDataList: ({ awardList }) => awardList?.map(toAwardDataModel),
  },
  { needsReply: true },
);

/** Whether the user may manage budgets stands beside the list in the reply. */
export const toBudgetListDataModel = mapper(GetBudgetListData, BudgetListDataModel, {
  checkAccess: leftOut,
});

export const toGetBudgetRequestListDataModel = mapper(
  GetBudgetRequestListData,
  GetBudgetRequestListDataModel,
);

export const toBudgetDefaultUsersModel = mapper(BudgetDefaultUsers, BudgetDefaultUsersModel);

export const toShareBudgetCoOwnerDomain = mapper(ShareBudgetCoOwnerData, ShareBudgetCoOwnerDomain, {
  isCreator: ({ isCreator }) => isCreator === 1,
  isLongPressSelected: leftOut,
});
