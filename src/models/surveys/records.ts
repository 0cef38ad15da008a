/*
 * Declares the records for a survey's description and its questions, and the mappers that create
 * them from the decoded replies.
 */
import { integer, list, nested, string } from '#/core/records/fields';
import { mapper } from '#/core/records/mapper';
import { record } from '#/core/records/record';
import { requiredFields } from '#/core/records/requiredFields';
import {
  GetSurveyDescription,
  GetSurveyDescriptionData,
  GivenAnswer,
  OptionData,
  QuestionData,
} from './replies';

class SurveyDescriptionDataModel extends record(
  'SurveyDescriptionDataModel',
  requiredFields(GetSurveyDescriptionData),
) {}

export class SurveyDescriptionModel extends record('SurveyDescriptionModel', {
  success: integer(),
  isTaken: integer(),
  message: string(),
  surveyDescriptionDataModel: nested(SurveyDescriptionDataModel),
}) {}

class OptionModel extends record('OptionModel', requiredFields(OptionData)) {}

class GivenAnswerModel extends record('GivenAnswerModel', requiredFields(GivenAnswer)) {}

/**
 * The options and the given answer are replaced after the spread, so that a question contains
 * records of this module and not reply types.
 */
class SurveyQuestionModel extends record('SurveyQuestionModel', {
  ...requiredFields(QuestionData),
  options: list(OptionModel),
  givenAnswer: nested(GivenAnswerModel),
}) {}

/**
 * The rule names the source field, as the names differ: `surveyDescriptionDataModel` is filled
 * from `data`. The other three fields have equal names and need no rule.
 */
export const toSurveyDescriptionModel = mapper(GetSurveyDescription, SurveyDescriptionModel, {
  surveyDescriptionDataModel: 'data',
});

export const toSurveyQuestionModel = mapper(QuestionData, SurveyQuestionModel);
