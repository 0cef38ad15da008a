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

/** The nominations that the user has to do with, all or those of one nominator. */
export const fetchNominations = pagedQuery({
  tag: 'nominateV2',
  query: 'nomination.query.fetchNominationAppreciateListV1',
  variables: (nominatedBy?: string) =>
    nominatedBy === undefined ? {} : { nominated_by: nominatedBy },
  reply: AwardResponseData,
  result: (reply) => toAwardDomain.list(reply?.data?.fetchNominationAppreciateData?.awardsDataList),
});

/** One nomination with the id of the signed-in user, as the service knows them. */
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

/** Hears what became of a nomination, for all who show it. */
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

/** A budget has paid for a nomination, and everybody reads of it. */
export function publishNominationPayment({ groupId }: Pick<DecidedNomination, 'groupId'>): void {
  publishTransfer();
  postUpdates.reload(groupId);
}

/** The nomination can't be decided again. Its standing is known where that was the last decision. */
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
  /** The super admin who is to decide. */
  readonly approverId: string;
}

/** Asks to take an approved award back. */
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

/** Who may decide at the next level of a nomination. */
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

/** Finds the colleague whose nominations are to be listed. */
export const searchNominators = query({
  tag: 'consumer',
  query: 'consumer.query.search_employee_tags_query',
  variables: (searchTerm: string) => ({ search_term: searchTerm, offset: 0, limit: 10 }),
  reply: SuperAdminResponseData,
  result: (reply) => {
    // The directory asks the same and is answered with the sorted list.
    const { fetchEmployeesEncodedNew, fetchEmployeesSorted } = reply?.data ?? {};
    const record = fetchEmployeesEncodedNew ?? fetchEmployeesSorted;
    return toSuperAdminEmployeeDomain.list(record?.employeeDetailsList);
  },
});

/** Awards to choose from; badges stand in where the company has no awards. */
const awardFilters = {
  reply: AwardFilterResponse,
  result: (reply: AwardFilterResponse | undefined): readonly AwardFilterItem[] => {
    const { fetchAwardList, awardFilterList } = reply?.data ?? {};
    const awards = fetchAwardList?.awardDataModelList;
    const hasAwards = fetchAwardList && awards?.length !== 0;
    return ((hasAwards ? awards : awardFilterList) ?? []).map(toAwardFilterItem);
  },
};

/** The backend offers it; no screen asks for it. */
export const fetchAwardFilters = query({
  ...awardFilters,
  tag: 'nomination_mobile',
  query: 'nomination_mobile.query.award_query',
  variables: () => allItems,
});

/** The backend offers it; no screen asks for it. */
export const fetchCoreValueFilters = query({
  ...awardFilters,
  tag: 'cards',
  query: 'awards.query.fetch_award_imgGrid',
  variables: () => allItems,
});

/** The awards that a budget can be tied to. */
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

/** The badges and hashtags that a text typed behind "#" may mean. */
export const fetchBadges = query({
  tag: 'nomination_mobile',
  query: 'nomination_mobile.query.fetch_badges_query',
  variables: (searchTerm: string) => ({ search_term: searchTerm, limit: 10, offset: 0 }),
  reply: TagsListData,
  result: (reply) => toTagsDataEntity.list(getReplyData(reply)?.getBadges),
});
