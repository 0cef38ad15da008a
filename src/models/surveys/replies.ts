import { reply } from '#/core/operations/reply';
import { integer, list, nested, prose, text, words } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class GetSurveyDescriptionData extends record('GetSurveyDescriptionData', {
  id: text('_id'),
  name: words('name'),
  description: prose('description'),
  respondentPrivacyLevel: text('respondent_privacy_level'),
  status: text('status'),
  questionCount: integer('question_count'),
}) {}

export class GetSurveyDescription extends record('GetSurveyDescription', {
  success: integer('success'),
  isTaken: integer('is_taken'),
  message: text('message'),
  data: nested(GetSurveyDescriptionData, 'data'),
}) {}

export class SurveyDescriptionResponse extends reply(
  'SurveyDescriptionResponse',
  'SurveyDescriptionResponseData',
  {
    getSurveyDescription: nested(GetSurveyDescription, 'getSurveyDescription'),
  },
) {}

export class OptionData extends record('OptionData', {
  optionId: text('option_id'),
  option: words('option'),
  image: text('image'),
}) {}

export class GivenAnswer extends record('GivenAnswer', {
  questionId: text('question_id'),
  options: list(text(), 'options'),
  duration: integer('duration'),
  attempts: integer('attempts'),
  text: text('text'),
  rangeValue: text('range_value'),
}) {}

/** One question, with the answer already given. */
export class QuestionData extends record('QuestionData', {
  id: text('_id'),
  surveyId: text('survey_id'),
  questionType: text('question_type'),
  question: prose('question'),
  description: prose('description'),
  mandatory: text('mandatory'),
  range: text('range'),
  options: list(OptionData, 'options'),
  givenAnswer: nested(GivenAnswer, 'given_answer'),
}) {}

export class SurveyDataQuestionResponseData extends record('SurveyDataQuestionResponseData', {
  success: integer('success'),
  isTaken: text('is_taken'),
  questionsList: list(QuestionData, 'data'),
}) {}

export class SurveyQuestionResponse extends reply(
  'SurveyQuestionResponse',
  'SurveyQuestionResponseData',
  {
    getSurveyDescription: nested(SurveyDataQuestionResponseData, 'getSurveyQuestions'),
  },
) {}
