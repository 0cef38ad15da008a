import { text } from '#/core/records/fields';
import { given } from '#/models/given';
import type { SurveyDescriptionModel } from './records';

export const surveyRoutes = {
  surveyPage: { surveyId: text() },
  surveyQuestionsPage: { surveyDescriptionModel: given<SurveyDescriptionModel>() },
};
