/*
 * Answers the app's requests about nominations, awards and badges. The handlers read the
 * variables, leave the rules to the modules of the company, and turn what they get into reply
 * records. Nominations are looked up together with the user, so the same request can have
 * different results for different people. The mutations run in `runWithOutcome`, whose result is
 * spread into the reply, so that a violated rule reaches the app as an outcome.
 */
import {
  ApproverSuggestionResponseData,
  AwardFilterData,
  AwardFilterResponse,
  AwardResponseData,
  CreateNominationResponseData,
  CreateRollbackResponseData,
  DisabledNomineeData,
  GetBadge,
  NominationResponse,
  SelectApproverResponseData,
  SuggestionComments,
  TagsListData,
} from '#/models/awards/replies';
import { SelectApproverDataModel, SuperAdminResponseData } from '#/models/people/replies';
import { createReply } from '../api/create-reply';
import type { OperationContext, OperationTable } from '../api/operation';
import { runWithOutcome } from '../api/outcome';
import { employeeFields, findPerson, toEmployee } from '../api/people';
import { getNumber, getPage, getText, type Variables } from '../api/variables';
import { findApprovers } from '../company/awards/approvers';
import { awards } from '../company/awards/awards';
import { countApprovedLevels } from '../company/awards/nomination';
import { nominations } from '../company/awards/nominations';
import { suggestions } from '../company/awards/texts';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { RuleViolation } from '../company/rule-violation';
import { coreValues, hashtagOf } from '../company/values';
import { toNominationEntry, toNominationRecord } from '../replies/awards';

export const operations: OperationTable = {
  'nomination.query.fetchNominationAppreciateListV1': (variables, context) => {
    const { company, user } = context;
    // If nobody matches `nominated_by`, the filter below lets all nominations through that the
    // user may see.
    const nominator = findPerson(company, variables.nominated_by);
    const matches = nominations(company)
      .visibleTo(user)
      .filter(({ nominatorId }) => !nominator || nominatorId === nominator.id);
    // `count` is the number of matches before paging: with 25 matches and pages of 10, it stays
    // 25, while the list has at most 10 entries.
    return createReply(AwardResponseData, {
      fetchNominationAppreciateData: {
        success: 1,
        uid: user.id,
        count: matches.length,
        awardsDataList: getPage(matches, variables).map((nomination) =>
          toNominationEntry(nomination, context),
        ),
      },
    });
  },

  'nomination.query.nominationById': (variables, context) => {
    const { company, user } = context;
    // If the user has no such nomination, the reply has `success` 0 and no record data.
    const nomination = nominations(company).find(user, getText(variables, 'nomination_id'));
    return createReply(NominationResponse, {
      nominationRecordById: {
        success: nomination ? 1 : 0,
        uid: user.id,
        nominationRecordData: nomination && toNominationRecord(nomination, context),
      },
    });
  },

  'nomination.mutation.update_nomination_query_v1': (variables, context) => {
    const { company, user } = context;
    // The decision arrives as JSON text inside a single variable. Once parsed, it is read with the
    // same helpers as the variables themselves. Only the status "1" approves; any other value, or
    // none, leads to a decline.
    const decision: Variables = JSON.parse(getText(variables, 'update_data', '{}'));
    const appreciationId = getText(decision, 'appreciation_id');
    const message = getText(decision, 'approver_message');
    const isApproved = getText(decision, 'approver_status') === '1';
    // Declared outside the function below, because the reply needs these people even when that
    // function throws.
    let inactivePeople: readonly Person[] = [];
    const result = runWithOutcome('', () => {
      if (!isApproved) return nominations(company).decline(user, appreciationId, message);
      // The next approver is JSON text within the JSON, and a list of which only the first entry
      // counts: "[7, 9]" gives 7. The default "[]" leaves `next` undefined.
      const [next] = JSON.parse(getText(decision, 'next_approver_id', '[]'));
      // A budget ID of 0 becomes undefined, so that it isn't passed on as the ID of a budget.
      inactivePeople = nominations(company).approve(user, appreciationId, message, {
        budgetId: getNumber(decision, 'budget_id') || undefined,
        nextId: findPerson(company, next)?.id,
      });
      // The list has already been assigned when this throws. The reply therefore has both the
      // failed outcome and the people who caused it.
      if (inactivePeople.length > 0)
        throw new RuleViolation('Not everybody who is nominated is here.');
    });
    // Empty after a decline, and after an approval that found no inactive people.
    const disableNomineeData = inactivePeople.map(
      (person) =>
        new DisabledNomineeData({
          ...employeeFields(person, context),
          userId: person.id,
          profileImageData: context.mediaUrl(person.picture),
        }),
    );
    return createReply(CreateNominationResponseData, {
      updateNominationV1: {
        ...result,
        appreciationId,
        disableNomineeData,
      },
    });
  },

  'nomination_mobile.mutation.create_rollback_request': (variables, { company, user }) => {
    const id = getText(variables, 'record_id');
    const result = runWithOutcome('The super admin has your request.', () => {
      const approver = findPerson(company, variables.approver_id);
      nominations(company).requestRollback(user, id, getText(variables, 'reason'), approver);
    });
    // A rollback request has no ID of its own: the reply repeats the ID of the nomination. After a
    // failure, both fields are left out.
    return createReply(CreateRollbackResponseData, {
      createRollbackRequest: {
        ...result,
        ...(result.success && { rollbackRequestId: id, status: '0' }),
      },
    });
  },

  'nomination.query.predefined_approver_comments': (variables, { company, user }) => {
    const nomination = nominations(company).find(user, getText(variables, 'appreciation_id'));
    const userNamesList = nomination?.nomineeIds.map((id) => people(company).get(id).firstName);
    // Flattens the comments of all case types into one list, in which each entry carries its type.
    // Two types with 3 and 2 comments give 5 entries, all with the same first names of the
    // nominees.
    const suggestionComments = Object.entries(suggestions).flatMap(([caseType, comments]) =>
      comments.map((comment) => new SuggestionComments({ caseType, userNamesList, comment })),
    );
    return createReply(ApproverSuggestionResponseData, {
      predefinedApproverComments: {
        success: 1,
        suggestionComments: nomination ? suggestionComments : [],
      },
    });
  },

  'nomination_mobile.query.fetch_next_level_approver_revised': (variables, context) => {
    const { company, user } = context;
    const nomination = nominations(company).find(user, getText(variables, 'appreciation_id'));
    const matchingPeople = people(company).search(getText(variables, 'search_term'));
    // The approver to choose is for the level after the one being decided. With 0 approved levels,
    // level 1 is being decided, so the candidates are those of level 0 + 2 = 2. The search only
    // narrows them down and keeps their order.
    const matches = nomination
      ? findApprovers(company, countApprovedLevels(nomination) + 2, nomination).filter((person) =>
          matchingPeople.includes(person),
        )
      : [];
    const selectApproverDataModel = getPage(matches, variables).map(
      (person) => new SelectApproverDataModel(employeeFields(person, context)),
    );
    return createReply(SelectApproverResponseData, {
      selectApproverData: { success: 1, selectApproverDataModel },
    });
  },

  'nomination_mobile.query.fetch_super_admins': (variables, context) => {
    // The admins are counted before paging, so `noOfEmployee` can be larger than the list in the
    // reply.
    const admins = people(context.company).all.filter(({ role }) => role === 'Super Admin');
    return createReply(SuperAdminResponseData, {
      fetchEmployeesEncodedNew: {
        success: 1,
        noOfEmployee: admins.length,
        employeeDetailsList: getPage(admins, variables).map((admin) => toEmployee(admin, context)),
      },
    });
  },

  'nomination_mobile.query.award_query': (variables, context) => awardList(variables, context),

  'budget.query.award_query': (variables, context) => awardList(variables, context),

  'awards.query.fetch_award_imgGrid': (variables, { mediaUrl }) =>
    createReply(AwardFilterResponse, {
      awardFilterList: getPage(coreValues, variables).map(
        ({ id, name }, index) =>
          new AwardFilterData({
            filterId: id,
            badgeId: index + 1,
            name,
            badgeName: name,
            icon: mediaUrl(`values/${id}.svg`),
            hashtag: hashtagOf(name),
          }),
      ),
    }),

  'nomination_mobile.query.fetch_badges_query': (variables) => {
    // Without the "#", a search for "#team" also finds the name "Team". An empty search text
    // matches every badge.
    const searchText = getText(variables, 'search_term').replace('#', '').toLowerCase();
    // The badges are numbered before the filter, so their IDs don't depend on the search: the
    // third core value has the ID 3, even if it is the only match.
    const badges = coreValues
      .map(({ name }, index) => ({ badgeId: index + 1, badgeName: name, hashtag: hashtagOf(name) }))
      .filter(({ badgeName, hashtag }) =>
        `${badgeName} ${hashtag}`.toLowerCase().includes(searchText),
      );
    const getBadges = getPage(badges, variables).map((badge) => new GetBadge(badge));
    return createReply(TagsListData, { getBadges });
  },
};

/**
 * Shared by the two award queries above. They call it from within arrow functions, because this
 * constant doesn't have its value yet while the table is created; naming it there directly would
 * throw an error on loading.
 */
const awardList = (variables: Variables, { mediaUrl }: OperationContext) =>
  createReply(AwardFilterResponse, {
    fetchAwardList: {
      success: 1,
      count: awards.length,
      awardDataModelList: getPage(awards, variables).map(
        ({ id, name, icon }) =>
          new AwardFilterData({ filterId: id, name, icon: mediaUrl(icon), status: 1 }),
      ),
    },
  });
