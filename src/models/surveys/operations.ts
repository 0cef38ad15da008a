/*
 * Loads a survey in two steps, its description and its questions, both by the id of the survey.
 * The first gives one record, the second a list of questions through a paged query.
 */
import { pagedQuery, query } from '#/core/operations/operation';
import { toSurveyDescriptionModel, toSurveyQuestionModel } from './records';
import { SurveyDescriptionResponse, SurveyQuestionResponse } from './replies';

export const fetchSurveyDescription = query({
  tag: 'survey_mobile',
  query: 'survey_mobile.query_mobile.survey_description_query',
  variables: (surveyId: string) => ({ survey_id: surveyId }),
  reply: SurveyDescriptionResponse,
  result: (reply) => toSurveyDescriptionModel(reply?.data?.getSurveyDescription),
});

export const getSurveyQuestions = pagedQuery({
  tag: 'survey_mobile',
  query: 'survey_mobile.query_mobile.survey_questions_list_query',
  variables: (surveyId: string) => ({ survey_id: surveyId }),
  reply: SurveyQuestionResponse,
  // The property is called `getSurveyDescription` here too, but in this reply it holds the answer
  // of `getSurveyQuestions`.
  result: (reply) => toSurveyQuestionModel.list(reply?.data?.getSurveyDescription?.questionsList),
});
