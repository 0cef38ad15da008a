/*
 * Chooses one of three views by two flags of the survey. `success` is checked before `isTaken`, so
 * a survey that is unavailable isn't reported as completed. It needs a loaded survey, so its
 * callers render it inside a `QueryView`.
 */
import { eyeOffOutline } from 'ionicons/icons';
import { text } from '#/messages/text';
import type { SurveyDescriptionModel } from '#/models/surveys/records';
import { Icon } from '#/views/art/Icon';
import { Signpost } from '#/views/art/Signpost';
import { SpeechBubbles } from '#/views/art/SpeechBubbles';
import { EmptyState } from '#/views/loading/EmptyState';
import { DirectedText } from '#/views/small/DirectedLines';
import page from '#/views/theme/page.module.css';
import styles from './SurveyDescription.module.css';

/**
 * A string, compared strictly. Any other privacy level leaves out the note about anonymity.
 */
const ANONYMOUS = '0';

/** Describes a survey, or says that it is completed or unavailable. */
export function SurveyDescription({ survey }: { readonly survey: SurveyDescriptionModel }) {
  const { success, isTaken, message, surveyDescriptionDataModel } = survey;
  const { name, description, respondentPrivacyLevel, questionCount } = surveyDescriptionDataModel;
  // `||` instead of `??` makes an empty message fall back to the general text too.
  if (success !== 1) {
    return <EmptyState picture={<Signpost />} message={message || text('no_data')} />;
  }
  // Only 1 counts as completed. Any other value leads on to the description.
  if (isTaken === 1) {
    return (
      <EmptyState
        picture={<SpeechBubbles />}
        title={text('no_survey_result')}
        message={text('no_survey_description')}
      />
    );
  }
  // The name and the description may be in another language than the app, so `dir="auto"` takes
  // the direction from their own text.
  return (
    <article className={page.parts}>
      <div className={styles.facts}>
        {respondentPrivacyLevel === ANONYMOUS && (
          <span className={styles.anonymous}>
            <Icon icon={eyeOffOutline} />
            {text('anonymous_text')}
          </span>
        )}
        <span className={styles.count}>
          {questionCount} {text('questions')}
        </span>
      </div>
      <h2 className={styles.welcome} dir="auto">
        Welcome to {name}
      </h2>
      <p className={styles.description} dir="auto">
        <DirectedText>{description}</DirectedText>
      </p>
    </article>
  );
}
