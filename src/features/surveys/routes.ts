import { notBuiltYet, pages } from '#/navigation/pages/pageTable';

export const surveyPages = pages({
  surveyQuestionsPage: { name: 'SurveyQuestionsRoute', page: notBuiltYet },
});
