/*
 * Registers the two survey pages, whose code is loaded on demand. Only the first has a path, with
 * the id in it; the second needs a whole survey model from the page that opens it.
 */
import { lazyView, pages } from '#/navigation/pages/pageTable';

export const surveyPages = pages({
  surveyPage: {
    name: 'SurveyRoute',
    path: 'surveys/:surveyId',
    page: lazyView(() => import('./SurveyPage'), 'SurveyPage'),
  },
  surveyQuestionsPage: {
    name: 'SurveyQuestionsRoute',
    page: lazyView(() => import('./SurveyQuestionsPage'), 'SurveyQuestionsPage'),
  },
});
