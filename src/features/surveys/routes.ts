import { lazily, pages } from '#/navigation/pages/pageTable';

export const surveyPages = pages({
  surveyPage: {
    name: 'SurveyRoute',
    address: 'surveys/:surveyId',
    page: lazily(() => import('./SurveyPage'), 'SurveyPage'),
  },
  surveyQuestionsPage: {
    name: 'SurveyQuestionsRoute',
    page: lazily(() => import('./SurveyQuestionsPage'), 'SurveyQuestionsPage'),
  },
});
