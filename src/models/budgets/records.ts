/*
 * Holds the budget data in the form that the app works with, and the mappers that build it from
 * the reply classes. Some records take their fields over from a reply with `requiredFields`. The
 * mappers list only the fields that need special treatment, with a function or with `keepDefault`.
 * Both a list entry and the details become a `BudgetDomain`, but neither fills it completely, so
 * `fetchBudgetWithDetails` combines them. Records and mappers are created while the module loads,
 * so the classes passed to them must be defined further up.
 */
import { toInteger } from '#/core/records/conversions';
import {
  boolean,
  decimal,
  integer,
  list,
  nested,
  reference,
  referenceList,
  string,
} from '#/core/records/fields';
import { keepDefault, mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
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

/** An award of a budget. Like the next two classes, it is compared by reference. */
export class AwardDataModel {
  /**
   * Undefined arguments fall back to these defaults, so an award without an icon has an empty
   * string there.
   */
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

/** The award for which a special budget is reserved. */
class AwardListEntity {
  constructor(
    readonly awardId = '',
    readonly name = '',
  ) {}
}

class SelectBudgetEntity {
  constructor(
    readonly budgetId = 0,
    readonly name = '',
    readonly balance = 0,
  ) {}
}

class BudgetOwnerDomain extends record('BudgetOwnerDomain', requiredFields(BudgetOwner)) {}

/** A budget from the list or from its details. Each response fills only some of the fields. */
export class BudgetDomain extends record('BudgetDomain', {
  budgetId: integer(),
  name: string(),
  description: string(),
  entityId: string(),
  balance: integer(),
  action: integer(),
  subTitle: string(),
  startDate: string(),
  endDate: string(),
  awards: string(),
  isShowTitle: boolean(),
  isGeneralBudget: boolean(),
  status: integer(),
  isDateValidity: integer(),
  isCompanyBudget: integer(),
  isAutomatedBudget: integer(),
  editable: integer(),
  awardList: reference<AwardListEntity>(),
  budgetOwner: nested(BudgetOwnerDomain).optional(),
  awardDataList: referenceList<AwardDataModel>(),
}) {}

/** `spl` contains the special budgets, which are reserved for an award, and `gen` the general ones. */
export class BudgetListDataModel extends record('BudgetListDataModel', {
  spl: list(BudgetDomain),
  gen: list(BudgetDomain),
  totalSpl: string().withDefault('0'),
  checkAccess: boolean(),
}) {}

class RequestedByYouRequesterNameModel extends record(
  'RequestedByYouRequesterNameModel',
  requiredFields(RequestedByYouRequesterName),
) {}

/**
 * The order matters: `requesterName` follows the spread, so it replaces the field of the reply
 * class with the app's own record.
 */
export class RequestedByYouModel extends record('RequestedByYouModel', {
  ...requiredFields(RequestedByYou),
  requesterName: nested(RequestedByYouRequesterNameModel),
}) {}

/** Requests for points that the user has received or sent. */
class GetBudgetRequestListDataModel extends record('GetBudgetRequestListDataModel', {
  requestedFromYou: list(RequestedByYouModel),
  requestedByYou: list(RequestedByYouModel),
  totalFromYou: integer(),
  totalByYou: integer(),
}) {}

export class BudgetDefaultUsersModel extends record(
  'BudgetDefaultUsersModel',
  requiredFields(BudgetDefaultUsers),
) {}

class EntityUserDomain extends record('EntityUserDomain', requiredFields(EntityUserModel)) {}

/**
 * `balance` can have decimals here, while that of `BudgetDomain` is an integer.
 */
export class ShareBudgetCoOwnerDomain extends record('ShareBudgetCoOwnerDomain', {
  entityId: string(),
  balance: decimal(),
  isCreator: boolean(),
  isLongPressSelected: boolean(),
  entityUser: nested(EntityUserDomain),
}) {}

/**
 * Leaves `isSelected` false, since `BudgetAwardDataModel` has no such field.
 */
function toAwardDataModel({ awardId, name, icon }: BudgetAwardDataModel): AwardDataModel {
  return new AwardDataModel(awardId, name, icon);
}

export function toSelectBudgetEntity(reply: SelectBudgetDataModel): SelectBudgetEntity {
  return new SelectBudgetEntity(reply.budgetId, reply.name, reply.balance);
}

/**
 * `keepDefault` covers two cases here. `Spl` has no `awards`, `status`, `editable` or
 * `budgetOwner`, so there is nothing to copy. It does have a `subTitle`, but that value isn't
 * taken over.
 */
export const toBudgetDomainFromSpl = mapper(Spl, BudgetDomain, {
  subTitle: keepDefault,
  awards: keepDefault,
  status: keepDefault,
  // The list has a string here and the details an integer, so "1" becomes 1 and both sources
  // agree.
  isDateValidity: ({ isDateValidity }) => toInteger(isDateValidity),
  editable: keepDefault,
  // Without an award both arguments are undefined, which gives an entity with an empty id and
  // name.
  awardList: ({ awardList }) => new AwardListEntity(awardList?.awardId, awardList?.name),
  budgetOwner: keepDefault,
  awardDataList: ({ awardDataList }) => awardDataList?.map(toAwardDataModel),
});

/**
 * `awardList` is an array in the details but a single award in `BudgetDomain`, so the array goes
 * to `awardDataList` instead. The details have no balance either. Don't read `balance` from this
 * result: `fetchBudgetWithDetails` takes it from the list.
 */
export const toBudgetDomain = mapper(
  GetBudgetData,
  BudgetDomain,
  {
    entityId: keepDefault,
    balance: keepDefault,
    action: keepDefault,
    subTitle: keepDefault,
    isShowTitle: keepDefault,
    isGeneralBudget: keepDefault,
    isAutomatedBudget: keepDefault,
    awardList: keepDefault,
    // A missing owner becomes an empty record, although the field is optional.
    budgetOwner: ({ budgetOwner }) => budgetOwner ?? new BudgetOwnerDomain(),
    awardDataList: ({ awardList }) => awardList?.map(toAwardDataModel),
  },
  { isReplyRequired: true },
);

/** `checkAccess` is missing here, because the response contains it outside of `data`. */
export const toBudgetListDataModel = mapper(GetBudgetListData, BudgetListDataModel, {
  checkAccess: keepDefault,
});

export const toGetBudgetRequestListDataModel = mapper(
  GetBudgetRequestListData,
  GetBudgetRequestListDataModel,
);

export const toBudgetDefaultUsersModel = mapper(BudgetDefaultUsers, BudgetDefaultUsersModel);

export const toShareBudgetCoOwnerDomain = mapper(ShareBudgetCoOwnerData, ShareBudgetCoOwnerDomain, {
  // Only 1 marks the creator. With 0 or a missing value this is false.
  isCreator: ({ isCreator }) => isCreator === 1,
  isLongPressSelected: keepDefault,
});
