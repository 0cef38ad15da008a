import { integer, list, nested, text } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { GetSurveyDescription, QuestionData } from './replies';

class SurveyDescriptionDataModel extends record('SurveyDescriptionDataModel', {
  id: text(),
  name: text(),
  description: text(),
  respondentPrivacyLevel: text(),
  status: text(),
  questionCount: integer(),
}) {}

export class SurveyDescriptionModel extends record('SurveyDescriptionModel', {
  success: integer(),
  isTaken: integer(),
  message: text(),
  surveyDescriptionDataModel: nested(SurveyDescriptionDataModel),
}) {}

class OptionModel extends record('OptionModel', {
  optionId: text(),
  option: text(),
  image: text(),
}) {}

class GivenAnswerModel extends record('GivenAnswerModel', {
  questionId: text(),
  options: list(text()),
  duration: integer(),
  attempts: integer(),
  text: text(),
  rangeValue: text(),
}) {}

class SurveyQuestionModel extends record('SurveyQuestionModel', {
  id: text(),
  surveyId: text(),
  questionType: text(),
  question: text(),
  description: text(),
  mandatory: text(),
  range: text(),
  options: list(OptionModel),
  givenAnswer: nested(GivenAnswerModel),
}) {}

export const toSurveyDescriptionModel = mapper(GetSurveyDescription, SurveyDescriptionModel, {
  surveyDescriptionDataModel: 'data',
});

export const toSurveyQuestionModel = mapper(QuestionData, SurveyQuestionModel);
