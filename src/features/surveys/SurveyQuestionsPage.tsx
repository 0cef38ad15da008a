/*
 * Shows the description of the survey again while its questions load. The description comes from
 * the page's parameters, and the questions themselves aren't displayed: that they have arrived is
 * what reveals the description and enables the button to the website.
 */
import { IonButton } from '@ionic/react';
import { run } from '#/core/operations/run';
import { useQuery } from '#/core/state/useQuery';
import { encodePathSegment } from '#/core/urls/url';
import { text } from '#/messages/text';
import { getSurveyQuestions } from '#/models/surveys/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { websiteRoute } from '#/navigation/websiteRoute';
import { ActionBar } from '#/views/frame/ActionBar';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { QueryView } from '#/views/query/QueryView';
import { SurveyDescription } from './SurveyDescription';

/**
 * Stands outside the component, so that `useQuery` gets the same function on every render.
 */
const fetchSurveyQuestions = (input: string) =>
  run(getSurveyQuestions, { input, page: 0, offset: 0 });

/** The last step before the questions, which open on the company's website. */
export function SurveyQuestionsPage(page: PageProps<'surveyQuestionsPage'>) {
  const { surveyDescriptionModel: survey, close } = page;
  const { id, name } = survey.surveyDescriptionDataModel;
  const questions = useQuery(fetchSurveyQuestions, id);
  const answer = async () => {
    // This page stays open until `push` resolves and closes only then. The id is encoded so that
    // it remains a single segment of the path.
    await appNavigator().push(websiteRoute(`/home/take-survey/${encodePathSegment(id)}`));
    close();
  };
  // "Next" is disabled as long as there are no questions, so also after a failed load. "Previous"
  // works at any time and just closes the page.
  return (
    <AppScaffold
      topBar={<CommonAppBar title={name} hasCloseIcon />}
      bottomBar={
        <ActionBar>
          <IonButton fill="outline" onClick={() => close()}>
            {text('previous')}
          </IonButton>
          <IonButton disabled={!questions.value} onClick={answer}>
            {text('next')}
          </IonButton>
        </ActionBar>
      }
    >
      <QueryView query={questions} retryLabel="retry">
        {() => <SurveyDescription survey={survey} />}
      </QueryView>
    </AppScaffold>
  );
}
