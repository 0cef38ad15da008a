/*
 * Loads a survey by its id and offers to begin or resume it. A single query supplies the title,
 * the buttons and the description. The loaded model is handed to the next page as a whole, which
 * therefore doesn't have to load the description again.
 */
import { IonButton } from '@ionic/react';
import { useQuery } from '#/core/state/useQuery';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { fetchSurveyDescription } from '#/models/surveys/operations';
import { appNavigator } from '#/navigation/appNavigator';
import type { PageProps } from '#/navigation/pages/pageTable';
import { ActionBar } from '#/views/frame/ActionBar';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { CommonAppBar } from '#/views/frame/CommonAppBar';
import { QueryView } from '#/views/query/QueryView';
import { SurveyDescription } from './SurveyDescription';

export function SurveyPage({ surveyId, close }: PageProps<'surveyPage'>) {
  const survey = useQuery(fetchSurveyDescription, surveyId);
  const { value } = survey;
  // Matches the case in which `SurveyDescription` describes the survey, so the two conditions must
  // change together. It is also false while nothing is loaded. Within it, an `isTaken` of 0 offers
  // to begin, and any other value to resume.
  const isOpen = value?.success === 1 && value.isTaken !== 1;
  const startSurvey = () => {
    if (!value) return;
    void appNavigator().push(AppRouteInfo.surveyQuestionsPage({ surveyDescriptionModel: value }));
  };
  // In the child of `QueryView`, `survey` is the loaded model and hides the query of the same
  // name.
  return (
    <AppScaffold
      topBar={<CommonAppBar title={value?.surveyDescriptionDataModel.name ?? ''} hasCloseIcon />}
      bottomBar={
        isOpen && (
          <ActionBar>
            <IonButton fill="clear" onClick={() => close()}>
              {text('cancel')}
            </IonButton>
            <IonButton onClick={startSurvey}>
              {text(value.isTaken === 0 ? 'begin_survey' : 'resume_survey')}
            </IonButton>
          </ActionBar>
        )
      }
    >
      <QueryView query={survey} retryLabel="retry">
        {(survey) => <SurveyDescription survey={survey} />}
      </QueryView>
    </AppScaffold>
  );
}
