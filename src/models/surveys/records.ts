import { complete } from '#/core/records/complete';
import { integer, list, nested, text } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import {
  GetSurveyDescription,
  GetSurveyDescriptionData,
  GivenAnswer,
  OptionData,
  QuestionData,
} from './replies';

class SurveyDescriptionDataModel extends record(
  'SurveyDescriptionDataModel',
  complete(GetSurveyDescriptionData),
) {}

export class SurveyDescriptionModel extends record('SurveyDescriptionModel', {
  success: integer(),
  isTaken: integer(),
  message: text(),
  surveyDescriptionDataModel: nested(SurveyDescriptionDataModel),
}) {}

class OptionModel extends record('OptionModel', complete(OptionData)) {}

class GivenAnswerModel extends record('GivenAnswerModel', complete(GivenAnswer)) {}

class SurveyQuestionModel extends record('SurveyQuestionModel', {
  ...complete(QuestionData),
  options: list(OptionModel),
  givenAnswer: nested(GivenAnswerModel),
}) {}

export const toSurveyDescriptionModel = mapper(GetSurveyDescription, SurveyDescriptionModel, {
  surveyDescriptionDataModel: 'data',
});

export const toSurveyQuestionModel = mapper(QuestionData, SurveyQuestionModel);
