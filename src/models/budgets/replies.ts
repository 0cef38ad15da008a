/*
 * Describes the JSON that the backend returns for budgets and for requests for points. Each field
 * names its JSON key, so a key can change here without affecting the code that reads the property.
 * A typical reply has three layers: `data`, a field for the operation, and in it `success` with
 * the payload. Classes made with `reply` list only what is inside the outer `data`. Inner records
 * are passed to `nested` and `list` while the module loads, so they must stand above the classes
 * that contain them, or loading fails with a ReferenceError.
 */
import { Outcome } from '#/core/operations/mutationOutcome';
import { reply } from '#/core/operations/reply';
import {
  boolean,
  decimal,
  integer,
  list,
  longText,
  nested,
  shortText,
  string,
} from '#/core/records/fields';
import { record } from '#/core/records/record';

/**
 * Reads the key `awardId`, whereas `BudgetAwardDataModel` reads `award_id`. The two classes can't
 * replace each other, although both describe an award.
 */
export class AwardList extends record('AwardList', {
  name: shortText('name'),
  awardId: string('awardId'),
  icon: string('icon'),
  isSelected: boolean('isSelected'),
}) {}

/** An award for which a budget can be used. */
export class BudgetAwardDataModel extends record('BudgetAwardDataModel', {
  awardId: string('award_id'),
  name: shortText('name'),
  icon: string('icon'),
}) {}

/** A budget in the list. */
export class Spl extends record('Spl', {
  budgetId: integer('budget_id'),
  name: shortText('name'),
  description: longText('description'),
  entityId: string('entity_id'),
  balance: integer('balance'),
  action: integer('action'),
  isShowTitle: boolean('isShowTitle'),
  isGeneralBudget: boolean('isGeneralBudget'),
  subTitle: shortText('subTitle'),
  awardList: nested(AwardList, 'awardList'),
  isDateValidity: string('is_date_validity'),
  startDate: string('start_date'),
  endDate: string('end_date'),
  isAutomatedBudget: integer('is_automated_budget'),
  isCompanyBudget: integer('is_company_budget'),
  awardDataList: list(BudgetAwardDataModel, 'awardDataList'),
}) {}

/**
 * `spl` is a single page when the list is loaded by offset. `findBudget` doesn't compare with
 * `totalSpl`, but reads on until a page of `spl` is empty.
 */
export class GetBudgetListData extends record('GetBudgetListData', {
  spl: list(Spl, 'spl'),
  gen: list(Spl, 'gen'),
  totalSpl: string('total_spl'),
}) {}

/**
 * `check_access` is beside `data` and not in it, so it has to be copied into the list model
 * separately. It ends up as `isAdmin` in `OpenBudget`.
 */
export class GetBudgetList extends record('GetBudgetList', {
  success: integer('success'),
  checkAccess: boolean('check_access'),
  data: nested(GetBudgetListData, 'data'),
}) {}

/**
 * The reply `{data: {getBudgetList: {success: 1, data: {spl: []}}}}` is read through
 * `data.getBudgetList.data.spl`. `getBudgetList` and `getGeneralBudget` both use this class.
 */
export class GetBudgetListResponse extends reply(
  'GetBudgetListResponse',
  'GetBudgetListResponseData',
  {
    getBudgetList: nested(GetBudgetList, 'getBudgetList'),
  },
) {}

/**
 * `BudgetOwnerDomain` derives its fields from this class, so a change here also changes the app's
 * record.
 */
export class BudgetOwner extends record('BudgetOwner', {
  name: shortText('name'),
  email: string('email'),
  profileImageDp: string('profile_image_dp'),
  userId: string('user_id'),
  employeeEntityId: string('employee_entity_id'),
}) {}

/** The details of a budget. */
export class GetBudgetData extends record('GetBudgetData', {
  budgetId: integer('budget_id'),
  name: shortText('name'),
  description: longText('description'),
  awards: string('awards'),
  startDate: string('start_date'),
  endDate: string('end_date'),
  status: integer('status'),
  isDateValidity: integer('is_date_validity'),
  isCompanyBudget: integer('is_company_budget'),
  isBudgetOwner: integer('is_budget_owner'),
  isAutomatedBudget: integer('is_automated_budget'),
  isExpired: integer('is_expired'),
  editable: integer('editable'),
  awardList: list(BudgetAwardDataModel, 'awardList'),
  budgetOwner: nested(BudgetOwner, 'budgetOwner'),
}) {}

/**
 * `data` is a list although the query names a single budget. `getSpecificBudget` takes the first
 * entry and treats an empty list as a budget without details.
 */
export class GetList extends record('GetList', {
  success: integer('success'),
  message: string('message'),
  data: list(GetBudgetData, 'data'),
}) {}

export class GetSpecificBudgetDetailResponse extends reply(
  'GetSpecificBudgetDetailResponse',
  'GetSpecificBudget',
  {
    getSpecificBudget: nested(GetList, 'getSpecificBudget'),
  },
) {}

/** A budget that can pay for an award. */
export class SelectBudgetDataModel extends record('SelectBudgetDataModel', {
  budgetId: integer('budget_id'),
  name: shortText('name'),
  balance: decimal('balance'),
  awards: string('awards'),
  isCompanyBudget: integer('is_company_budget'),
}) {}

/** Despite its name, the field `suggestionComments` contains budgets. */
export class FetchBudgetListResponse extends record('FetchBudgetListResponse', {
  success: integer('success'),
  suggestionComments: list(SelectBudgetDataModel, 'data'),
}) {}

/**
 * Two names differ from the JSON: the budgets at `data.fetchBudgetListByAwardIdNew.data` are read
 * as `data.fetchBudgetListResponse.suggestionComments`.
 */
export class SelectBudgetResponseData extends reply(
  'SelectBudgetResponseData',
  'SelectBudgetResponseModel',
  {
    fetchBudgetListResponse: nested(FetchBudgetListResponse, 'fetchBudgetListByAwardIdNew'),
  },
) {}

/**
 * Also describes the result of updating and deleting, but only `createBudget` reads `budgetId`,
 * because the id is already part of the input of the other two.
 */
export class AddBudget extends record('AddBudget', {
  success: integer('success'),
  message: string('message'),
  budgetId: integer('budget_id'),
}) {}

/** The response of three mutations. Each of them fills a different field. */
export class BudgetCreateResponse extends reply('BudgetCreateResponse', 'BudgetCreateData', {
  addBudget: nested(AddBudget, 'addBudget'),
  updateBudget: nested(AddBudget, 'updateBudget'),
  deleteBudget: nested(AddBudget, 'deleteBudget'),
}) {}

/**
 * `EntityUserDomain` derives its fields from this class. The user id has the key
 * `employee_user_id` here, but `user_id` in `BudgetOwner`.
 */
export class EntityUserModel extends record('EntityUserModel', {
  name: shortText('name'),
  email: string('email'),
  employeeUserId: string('employee_user_id'),
  profileImageDp: string('profile_image_dp'),
}) {}

/** The share of the owner or a co-owner of a budget. */
export class ShareBudgetCoOwnerData extends record('ShareBudgetCoOwnerData', {
  entityId: string('entity_id'),
  balance: decimal('balance'),
  isCreator: integer('is_creator'),
  entityUser: nested(EntityUserModel, 'entityUser'),
}) {}

/**
 * `data` holds the shares, which `getBudgetCoOwners` converts and publishes.
 */
export class UserList extends record('UserList', {
  success: integer('success'),
  listing: integer('listing'),
  data: list(ShareBudgetCoOwnerData, 'data'),
}) {}

/**
 * This is the outer `data` layer, written out as a record of its own. `reply` isn't used for it,
 * because the response below has a second field next to `data`.
 */
export class GetBudgetUser extends record('GetBudgetUser', {
  getBudgetUsers: nested(UserList, 'getBudgetUsers'),
}) {}

/** The creator of the budget is outside of `data`. */
export class ShareBudgetCoOwnerResponse extends record('ShareBudgetCoOwnerResponse', {
  data: nested(GetBudgetUser, 'data'),
  createrData: nested(ShareBudgetCoOwnerData, 'createrData'),
}) {}

/**
 * `balance` is an integer here but a decimal in `SelectBudgetDataModel`, so the budgets offered
 * for a request and for a nomination differ in this respect.
 */
export class BudgetDefaultUsers extends record('BudgetDefaultUsers', {
  budgetId: integer('budget_id'),
  name: shortText('name'),
  balance: integer('balance'),
}) {}

export class GetBudgetListWithDefault extends record('GetBudgetListWithDefault', {
  success: integer('success'),
  data: list(BudgetDefaultUsers, 'data'),
}) {}

export class BudgetSelectedUsersResponse extends reply(
  'BudgetSelectedUsersResponse',
  'BudgetSelectedUsersData',
  {
    getBudgetListWithDefault: nested(GetBudgetListWithDefault, 'getBudgetListWithDefault'),
  },
) {}

/**
 * Shared by `requestPoints` and `requestPointsFrom`. The two fields are alternatives, and the
 * operations return whichever is present, with `addBudgetRequest` first.
 */
export class RequestForPointResponse extends reply(
  'RequestForPointResponse',
  'AddBudgetRequestModel',
  {
    addBudgetRequest: nested(Outcome, 'addBudgetRequest'),
    createBudgetRequest: nested(Outcome, 'createBudgetRequest'),
  },
) {}

/**
 * The picture has the key `dp_image` here, but `profile_image_dp` for owners and co-owners.
 */
export class RequestedByYouRequesterName extends record('RequestedByYouRequesterName', {
  name: shortText('name'),
  email: string('email'),
  dpImage: string('dp_image'),
  employeeUserId: string('employee_user_id'),
}) {}

/** A request for points that the user has received or sent. */
export class RequestedByYou extends record('RequestedByYou', {
  budgetRequestId: integer('budget_request_id'),
  requesterEntityId: string('requester_entity_id'),
  requestedFromEntityId: string('requested_from_entity_id'),
  dateCreated: string('date_created'),
  budgetId: integer('budget_id'),
  requestReason: longText('request_reason'),
  budgetName: shortText('budget_name'),
  requesterName: nested(RequestedByYouRequesterName, 'requesterName'),
}) {}

/**
 * `requested_from_you` holds the requests that the user has received, and `requested_by_you` those
 * that the user has sent. The totals are numbers from the backend, not the lengths of the lists,
 * for which the queries ask with a limit of 100.
 */
export class GetBudgetRequestListData extends record('GetBudgetRequestListData', {
  requestedFromYou: list(RequestedByYou, 'requested_from_you'),
  requestedByYou: list(RequestedByYou, 'requested_by_you'),
  totalFromYou: integer('total_from_you'),
  totalByYou: integer('total_by_you'),
}) {}

export class GetBudgetRequestList extends record('GetBudgetRequestList', {
  success: integer('success'),
  data: nested(GetBudgetRequestListData, 'data'),
}) {}

/**
 * Serves `getBudgetRequestList` as well as `getRequestsFromYou`. The latter loads only received
 * requests, so don't conclude from its reply that the user has sent none.
 */
export class GetBudgetRequestListResponse extends reply(
  'GetBudgetRequestListResponse',
  'GetBudgetRequestListResponseData',
  {
    getBudgetRequestList: nested(GetBudgetRequestList, 'getBudgetRequestList'),
  },
) {}

/**
 * An approval moves points and so has a `transactionId`, which `DeclineBudgetRequest` lacks.
 */
export class ApproveBudgetRequest extends record('ApproveBudgetRequest', {
  success: integer('success'),
  message: string('message'),
  budgetRequestId: integer('budget_request_id'),
  transactionId: integer('transaction_id'),
}) {}

export class ApproveBudgetRequestResponse extends reply(
  'ApproveBudgetRequestResponse',
  'ApproveBudgetRequestData',
  {
    approveBudgetRequest: nested(ApproveBudgetRequest, 'approveBudgetRequest'),
  },
) {}

export class DeclineBudgetRequest extends record('DeclineBudgetRequest', {
  success: integer('success'),
  message: string('message'),
  budgetRequestId: integer('budget_request_id'),
}) {}

/**
 * Separate from the response to an approval, because the outcome is under another key:
 * `declineBudgetRequest` instead of `approveBudgetRequest`.
 */
export class DeclinedBudgetRequestResponse extends reply(
  'DeclinedBudgetRequestResponse',
  'DeclinedBudgetRequestData',
  {
    declineBudgetRequest: nested(DeclineBudgetRequest, 'declineBudgetRequest'),
  },
) {}
