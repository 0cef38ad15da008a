/*
 * Declares the JSON shapes of the two survey answers. One holds the description of a survey, the
 * other its questions with their options and the answer given so far. Both wrap their result in a
 * property of the same name, though they read it from different keys.
 */
import { reply } from '#/core/operations/reply';
import { integer, list, longText, nested, shortText, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

export class GetSurveyDescriptionData extends record('GetSurveyDescriptionData', {
  id: string('_id'),
  name: shortText('name'),
  description: longText('description'),
  respondentPrivacyLevel: string('respondent_privacy_level'),
  status: string('status'),
  questionCount: integer('question_count'),
}) {}

/**
 * `isTaken` is an integer here but text in `SurveyDataQuestionResponseData`, so the two can't be
 * compared directly.
 */
export class GetSurveyDescription extends record('GetSurveyDescription', {
  success: integer('success'),
  isTaken: integer('is_taken'),
  message: string('message'),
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
  optionId: string('option_id'),
  option: shortText('option'),
  image: string('image'),
}) {}

/**
 * `options` holds plain texts, not `OptionData` records, and `rangeValue` is text even if it
 * contains a number.
 */
export class GivenAnswer extends record('GivenAnswer', {
  questionId: string('question_id'),
  options: list(string(), 'options'),
  duration: integer('duration'),
  attempts: integer('attempts'),
  text: string('text'),
  rangeValue: string('range_value'),
}) {}

/** A survey question, with the answer that the user has already given. */
export class QuestionData extends record('QuestionData', {
  id: string('_id'),
  surveyId: string('survey_id'),
  questionType: string('question_type'),
  question: longText('question'),
  description: longText('description'),
  mandatory: string('mandatory'),
  range: string('range'),
  options: list(OptionData, 'options'),
  givenAnswer: nested(GivenAnswer, 'given_answer'),
}) {}

/**
 * The questions are read from the key `data`, which in `GetSurveyDescription` holds a single
 * record instead of a list.
 */
export class SurveyDataQuestionResponseData extends record('SurveyDataQuestionResponseData', {
  success: integer('success'),
  isTaken: string('is_taken'),
  questionsList: list(QuestionData, 'data'),
}) {}

/**
 * The key is `getSurveyQuestions`, in spite of the property name. Code that reads the questions
 * therefore goes through `getSurveyDescription.questionsList`.
 */
export class SurveyQuestionResponse extends reply(
  'SurveyQuestionResponse',
  'SurveyQuestionResponseData',
  {
    getSurveyDescription: nested(SurveyDataQuestionResponseData, 'getSurveyQuestions'),
  },
) {}
