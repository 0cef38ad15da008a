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
import { answer } from '../api/answer';
import type { Context, Operations } from '../api/operation';
import { outcomeOf } from '../api/outcome';
import { employeeFields, employeeOf, personWith } from '../api/people';
import { numberIn, pageOf, textIn, type Variables } from '../api/variables';
import { approversAt } from '../company/awards/approvers';
import { awards } from '../company/awards/awards';
import { levelsPassed } from '../company/awards/nomination';
import { nominations } from '../company/awards/nominations';
import { suggestions } from '../company/awards/texts';
import { NotPossible } from '../company/not-possible';
import { people } from '../company/people/people';
import type { Person } from '../company/people/person';
import { coreValues, hashtagOf } from '../company/values';
import { nominationEntry, nominationRecord } from '../replies/awards';

export const operations: Operations = {
  'nomination.query.fetchNominationAppreciateListV1': (variables, context) => {
    const { company, user } = context;
    const nominator = personWith(company, variables.nominated_by);
    const found = nominations(company)
      .visibleTo(user)
      .filter(({ nominatorId }) => !nominator || nominatorId === nominator.id);
    return answer(AwardResponseData, {
      fetchNominationAppreciateData: {
        success: 1,
        uid: user.id,
        count: found.length,
        awardsDataList: pageOf(found, variables).map((each) => nominationEntry(each, context)),
      },
    });
  },

  'nomination.query.nominationById': (variables, context) => {
    const { company, user } = context;
    const nomination = nominations(company).find(user, textIn(variables, 'nomination_id'));
    return answer(NominationResponse, {
      nominationRecordById: {
        success: nomination ? 1 : 0,
        uid: user.id,
        nominationRecordData: nomination && nominationRecord(nomination, context),
      },
    });
  },

  'nomination.mutation.update_nomination_query_v1': (variables, context) => {
    const { company, user } = context;
    const decision: Variables = JSON.parse(textIn(variables, 'update_data', '{}'));
    const appreciationId = textIn(decision, 'appreciation_id');
    const message = textIn(decision, 'approver_message');
    const isApproved = textIn(decision, 'approver_status') === '1';
    let missing: readonly Person[] = [];
    const result = outcomeOf('', () => {
      if (!isApproved) return nominations(company).decline(user, appreciationId, message);
      const [next] = JSON.parse(textIn(decision, 'next_approver_id', '[]'));
      missing = nominations(company).approve(user, appreciationId, message, {
        budgetId: numberIn(decision, 'budget_id') || undefined,
        nextId: personWith(company, next)?.id,
      });
      if (missing.length > 0) throw new NotPossible('Not everybody who is nominated is here.');
    });
    const disableNomineeData = missing.map(
      (person) =>
        new DisabledNomineeData({
          ...employeeFields(person, context),
          userId: person.id,
          profileImageData: context.media(person.picture),
        }),
    );
    return answer(CreateNominationResponseData, {
      updateNominationV1: {
        ...result,
        appreciationId,
        disableNomineeData,
      },
    });
  },

  'nomination_mobile.mutation.create_rollback_request': (variables, { company, user }) => {
    const id = textIn(variables, 'record_id');
    const result = outcomeOf('The super admin has your request.', () => {
      const approver = personWith(company, variables.approver_id);
      nominations(company).requestRollback(user, id, textIn(variables, 'reason'), approver);
    });
    return answer(CreateRollbackResponseData, {
      createRollbackRequest: {
        ...result,
        ...(result.success && { rollbackRequestId: id, status: '0' }),
      },
    });
  },

  'nomination.query.predefined_approver_comments': (variables, { company, user }) => {
    const nomination = nominations(company).find(user, textIn(variables, 'appreciation_id'));
    const userNamesList = nomination?.nomineeIds.map((id) => people(company).get(id).firstName);
    const suggestionComments = Object.entries(suggestions).flatMap(([caseType, comments]) =>
      comments.map((comment) => new SuggestionComments({ caseType, userNamesList, comment })),
    );
    return answer(ApproverSuggestionResponseData, {
      predefinedApproverComments: {
        success: 1,
        suggestionComments: nomination ? suggestionComments : [],
      },
    });
  },

  'nomination_mobile.query.fetch_next_level_approver_revised': (variables, context) => {
    const { company, user } = context;
    const nomination = nominations(company).find(user, textIn(variables, 'appreciation_id'));
    const searched = people(company).search(textIn(variables, 'search_term'));
    const found = nomination
      ? approversAt(company, levelsPassed(nomination) + 2, nomination).filter((person) =>
          searched.includes(person),
        )
      : [];
    const selectApproverDataModel = pageOf(found, variables).map(
      (person) => new SelectApproverDataModel(employeeFields(person, context)),
    );
    return answer(SelectApproverResponseData, {
      selectApproverData: { success: 1, selectApproverDataModel },
    });
  },

  'nomination_mobile.query.fetch_super_admins': (variables, context) => {
    const admins = people(context.company).all.filter(({ role }) => role === 'Super Admin');
    return answer(SuperAdminResponseData, {
      fetchEmployeesEncodedNew: {
        success: 1,
        noOfEmployee: admins.length,
        employeeDetailsList: pageOf(admins, variables).map((each) => employeeOf(each, context)),
      },
    });
  },

  'nomination_mobile.query.award_query': (variables, context) => awardList(variables, context),

  'budget.query.award_query': (variables, context) => awardList(variables, context),

  'awards.query.fetch_award_imgGrid': (variables, { media }) =>
    answer(AwardFilterResponse, {
      awardFilterList: pageOf(coreValues, variables).map(
        ({ id, name }, index) =>
          new AwardFilterData({
            filterId: id,
            badgeId: index + 1,
            name,
            badgeName: name,
            icon: media(`values/${id}.svg`),
            hashtag: hashtagOf(name),
          }),
      ),
    }),

  'nomination_mobile.query.fetch_badges_query': (variables) => {
    const wanted = textIn(variables, 'search_term').replace('#', '').toLowerCase();
    const badges = coreValues
      .map(({ name }, index) => ({ badgeId: index + 1, badgeName: name, hashtag: hashtagOf(name) }))
      .filter(({ badgeName, hashtag }) => `${badgeName} ${hashtag}`.toLowerCase().includes(wanted));
    const getBadges = pageOf(badges, variables).map((badge) => new GetBadge(badge));
    return answer(TagsListData, { getBadges });
  },
};

const awardList = (variables: Variables, { media }: Context) =>
  answer(AwardFilterResponse, {
    fetchAwardList: {
      success: 1,
      count: awards.length,
      awardDataModelList: pageOf(awards, variables).map(
        ({ id, name, icon }) =>
          new AwardFilterData({ filterId: id, name, icon: media(icon), status: 1 }),
      ),
    },
  });
