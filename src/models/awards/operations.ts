import { getReplyData, mutation, pagedQuery, query } from '#/core/operations/operation';
import { requireContent } from '#/core/operations/requireContent';
import { run } from '#/core/operations/run';
import { ApprovalStatus } from '#/models/enumerations';
import { postUpdates } from '#/models/feed/postUpdates';
import {
  toSuperAdminEmployeeDomain,
  toSuperAdminEmployeeDomainFromApprover,
} from '#/models/people/records';
import { SuperAdminResponseData } from '#/models/people/replies';
import { publishTransfer } from '#/models/points/pointUpdates';
import {
  type Approval,
  approvalText,
  type DecidedNomination,
  type Decision,
  declineText,
} from './decision';
import { nominationUpdates } from './nominationUpdates';
import {
  type AwardFilterItem,
  toAwardDomain,
  toAwardFilterItem,
  toCoreValueDomain,
  toCreateNominationDomain,
  toCreateRollbackRequestDomain,
  toListedProgress,
  toNominationDetailsDomain,
  toSuggestionCommentsDomain,
  toTagsDataEntity,
} from './records';
import {
  ApproverSuggestionResponseData,
  AwardFilterResponse,
  AwardResponseData,
  CoreValueResponseData,
  CreateNominationResponseData,
  CreateRollbackResponseData,
  NominationResponse,
  SelectApproverResponseData,
  TagsListData,
} from './replies';

const allItems = { offset: 0, limit: 1000 };

/** Loads the nominations that involve the user, either all or those by one nominator. */
export const fetchNominations = pagedQuery({
  tag: 'nominateV2',
  query: 'nomination.query.fetchNominationAppreciateListV1',
  variables: (nominatedBy?: string) =>
    nominatedBy === undefined ? {} : { nominated_by: nominatedBy },
  reply: AwardResponseData,
  result: (reply) => toAwardDomain.list(reply?.data?.fetchNominationAppreciateData?.awardsDataList),
});

/** Loads a nomination, with the id of the signed-in user. */
export const fetchNominationDetails = requireContent(
  query({
    tag: 'nominateV2',
    query: 'nomination.query.nominationById',
    variables: (nominationId: string) => ({ nomination_id: nominationId }),
    reply: NominationResponse,
    result: (reply) => {
      const record = reply?.data?.nominationRecordById;
      const nomination = toNominationDetailsDomain(record?.nominationRecordData);
      return nomination.copyWith({ loggedUserId: record?.uid });
    },
    publishUpdates: (id, nomination) =>
      nomination.id
        ? nominationUpdates.change(id, { ...nomination, ...toListedProgress(nomination) })
        : nominationUpdates.remove(id),
  }),
);

/** Refetches a nomination in the background. All views that show it are updated. */
export function fetchUpdatedNomination(nominationId: string): void {
  void run(fetchNominationDetails, nominationId).catch(() => {});
}

const updateNomination = {
  tag: 'nominateV2',
  query: 'nomination.mutation.update_nomination_query_v1',
  reply: CreateNominationResponseData,
  result: (reply: CreateNominationResponseData | undefined) => {
    const results = reply?.data;
    return toCreateNominationDomain(
      results?.createNominationData ??
        results?.updateNominationV1 ??
        results?.retryNominationV1 ??
        results?.updateNomination ??
        results?.createNominationV1,
    );
  },
};

/** Refetches the balances and the posts of the group after a budget has paid for an award. */
export function publishNominationPayment({ groupId }: Pick<DecidedNomination, 'groupId'>): void {
  publishTransfer();
  postUpdates.reload(groupId);
}

/** Marks a nomination as decided. `approvalStatus` is known only after the last decision. */
function publishNominationDecision(
  { id }: Pick<DecidedNomination, 'id'>,
  approvalStatus?: ApprovalStatus,
): void {
  nominationUpdates.change(id, { isActionable: 0, ...(approvalStatus && { approvalStatus }) });
  fetchUpdatedNomination(id);
}

export const approveNomination = mutation({
  ...updateNomination,
  variables: (approval: Approval) => ({ update_data: approvalText(approval) }),
  publishUpdates({ nomination, budgetId }) {
    const isPaid = budgetId !== undefined;
    publishNominationDecision(nomination, isPaid ? ApprovalStatus.approved : undefined);
    if (isPaid) publishNominationPayment(nomination);
  },
});

export const declineNomination = mutation({
  ...updateNomination,
  variables: (decision: Decision) => ({ update_data: declineText(decision) }),
  publishUpdates: ({ nomination }) =>
    publishNominationDecision(nomination, ApprovalStatus.declined),
});

interface Rollback {
  readonly nominationId: string;
  readonly reason: string;
  /** The super admin who decides about the rollback. */
  readonly approverId: string;
}

export const createRollbackRequest = mutation({
  tag: 'nomination_mobile',
  query: 'nomination_mobile.mutation.create_rollback_request',
  variables: ({ nominationId, reason, approverId }: Rollback) => ({
    reason,
    rollback_type: 'appreciation',
    record_id: nominationId,
    approver_id: approverId,
  }),
  reply: CreateRollbackResponseData,
  result: (reply) => toCreateRollbackRequestDomain(reply?.data?.createRollbackRequest),
  publishUpdates: ({ nominationId }) =>
    nominationUpdates.change(nominationId, { rollbackStatus: 0 }),
});

export const fetchPredefinedApproverComments = query({
  tag: 'nominateV2',
  query: 'nomination.query.predefined_approver_comments',
  variables: (nominationId: string) => ({ appreciation_id: nominationId }),
  reply: ApproverSuggestionResponseData,
  result: (reply) =>
    toSuggestionCommentsDomain.list(reply?.data?.predefinedApproverComments?.suggestionComments),
});

export const fetchNextLevelApprovers = query({
  tag: 'nominateV2',
  query: 'nomination_mobile.query.fetch_next_level_approver_revised',
  variables: (nominationId: string) => ({
    search_term: '',
    appreciation_id: nominationId,
    ...allItems,
  }),
  reply: SelectApproverResponseData,
  result: (reply) =>
    toSuperAdminEmployeeDomainFromApprover.list(
      reply?.data?.selectApproverData?.selectApproverDataModel,
    ),
});

export const fetchSuperAdmins = query({
  tag: 'nomination_mobile',
  query: 'nomination_mobile.query.fetch_super_admins',
  variables: () => allItems,
  reply: SuperAdminResponseData,
  result: (reply) =>
    toSuperAdminEmployeeDomain.list(reply?.data?.fetchEmployeesEncodedNew?.employeeDetailsList),
});

/** Searches for a colleague, to show the nominations by this person. */
export const searchNominators = query({
  tag: 'consumer',
  query: 'consumer.query.search_employee_tags_query',
  variables: (searchTerm: string) => ({ search_term: searchTerm, offset: 0, limit: 10 }),
  reply: SuperAdminResponseData,
  result: (reply) => {
    // The response may contain the sorted list, because the employee directory uses the same query.
    const { fetchEmployeesEncodedNew, fetchEmployeesSorted } = reply?.data ?? {};
    const record = fetchEmployeesEncodedNew ?? fetchEmployeesSorted;
    return toSuperAdminEmployeeDomain.list(record?.employeeDetailsList);
  },
});

/** Options for queries that return awards, or badges if the company has no awards. */
const awardFilters = {
  reply: AwardFilterResponse,
  result: (reply: AwardFilterResponse | undefined): readonly AwardFilterItem[] => {
    const { fetchAwardList, awardFilterList } = reply?.data ?? {};
    const awards = fetchAwardList?.awardDataModelList;
    const hasAwards = fetchAwardList && awards?.length !== 0;
    return ((hasAwards ? awards : awardFilterList) ?? []).map(toAwardFilterItem);
  },
};

/** Supported by the backend, but not used yet. */
export const fetchAwardFilters = query({
  ...awardFilters,
  tag: 'nomination_mobile',
  query: 'nomination_mobile.query.award_query',
  variables: () => allItems,
});

/** Supported by the backend, but not used yet. */
export const fetchCoreValueFilters = query({
  ...awardFilters,
  tag: 'cards',
  query: 'awards.query.fetch_award_imgGrid',
  variables: () => allItems,
});

/** Loads the awards for which a budget can be reserved. */
export const fetchBudgetAwards = query({
  ...awardFilters,
  tag: 'award',
  query: 'budget.query.award_query',
});

export const fetchCoreValues = pagedQuery({
  tag: 'feed',
  query: 'feed.query.search_value_cards',
  pagingVariables: ({ offset }) => ({ offset, limit: 1000 }),
  reply: CoreValueResponseData,
  result: (reply) => toCoreValueDomain.list(reply?.data?.searchValueCard?.coreValueData),
});

/** Loads the badges and hashtags that match the text after "#". */
export const fetchBadges = query({
  tag: 'nomination_mobile',
  query: 'nomination_mobile.query.fetch_badges_query',
  variables: (searchTerm: string) => ({ search_term: searchTerm, limit: 10, offset: 0 }),
  reply: TagsListData,
  result: (reply) => toTagsDataEntity.list(getReplyData(reply)?.getBadges),
});
