import { given } from '#/models/given';
import type { SurveyDescriptionModel } from './records';

export const surveyRoutes = {
  surveyQuestionsPage: { surveyDescriptionModel: given<SurveyDescriptionModel>() },
};
