import { string } from '#/core/records/fields';
import { requiredRecord } from '#/models/requiredRecord';
import type { SurveyDescriptionModel } from './records';

export const surveyRoutes = {
  surveyPage: { surveyId: string() },
  surveyQuestionsPage: { surveyDescriptionModel: requiredRecord<SurveyDescriptionModel>() },
};
