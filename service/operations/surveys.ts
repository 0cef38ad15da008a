import {
  OptionData,
  QuestionData,
  SurveyDescriptionResponse,
  SurveyQuestionResponse,
} from '#/models/surveys/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationContext, OperationTable } from '../api/operation';
import { getPage, getText, type Variables } from '../api/variables';
import { type Survey, surveys } from '../company/surveys/surveys';

/** Codes for the progress of a survey, which the app expects. */
const progressCodes = { new: 0, done: 1, begun: 2 };

export const operations: OperationTable = {
  'survey_mobile.query_mobile.survey_description_query': (variables, { company, user }) => {
    const survey = findSurvey(variables, company);
    return createReply(SurveyDescriptionResponse, {
      getSurveyDescription: survey
        ? {
            success: 1,
            isTaken: progressCodes[surveys(company).progress(survey, user)],
            data: {
              id: survey.id,
              name: survey.name,
              description: survey.description,
              respondentPrivacyLevel: survey.isAnonymous ? '0' : '1',
              status: '1',
              questionCount: survey.questions.length,
            },
          }
        : { success: 0, message: 'This survey does not exist.' },
    });
  },

  'survey_mobile.query_mobile.survey_questions_list_query': (variables, { company, user }) => {
    const survey = findSurvey(variables, company);
    return createReply(SurveyQuestionResponse, {
      getSurveyDescription: {
        success: survey ? 1 : 0,
        isTaken: survey && String(progressCodes[surveys(company).progress(survey, user)]),
        questionsList: survey && getPage(toQuestions(survey, { company, user }), variables),
      },
    });
  },
};

const findSurvey = (variables: Variables, company: OperationContext['company']) =>
  surveys(company).find(getText(variables, 'survey_id'));

function toQuestions(
  survey: Survey,
  { company, user }: Pick<OperationContext, 'company' | 'user'>,
) {
  const answers = surveys(company).answersOf(survey, user);
  return survey.questions.map(({ id, type, question, options = [], range, isOptional }) => {
    const givenAnswer = answers.get(id);
    return createRecord(QuestionData, {
      id,
      surveyId: survey.id,
      questionType: type,
      question,
      mandatory: isOptional ? '0' : '1',
      range: range?.toString(),
      options: options.map((option, index) => new OptionData({ optionId: String(index), option })),
      givenAnswer: givenAnswer && {
        questionId: id,
        attempts: 1,
        ...(type === 'text' && { text: givenAnswer[0] }),
        ...(type === 'rating' && { rangeValue: givenAnswer[0] }),
        ...(options.length > 0 && { options: givenAnswer }),
      },
    });
  });
}
