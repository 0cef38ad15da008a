import { IonButton, IonToolbar } from '@ionic/react';
import type { ReactNode } from 'react';
import { text } from '#/messages/text';
import { useLeaveQuestion } from '#/navigation/useLeaveQuestion';
import { AppScaffold } from '#/views/frame/AppScaffold';
import { BarButton } from '#/views/frame/BarButton';
import { usePageTitle } from '#/views/frame/PageContext';
import styles from './EditorFrame.module.css';

interface EditorFrameProps {
  readonly form: {
    readonly save: () => unknown;
    readonly isSaving: boolean;
    readonly isUnsaved: boolean;
  };
  readonly hasChanged: boolean;
  readonly onCancel: () => void;
  readonly children: ReactNode;
}

/** What every part of the profile is edited in. Only what has changed can be saved. */
export function EditorFrame(props: EditorFrameProps) {
  const { form, hasChanged, onCancel, children } = props;
  const { save, isSaving, isUnsaved } = form;
  usePageTitle(text('edit_profile'));
  useLeaveQuestion(hasChanged && isUnsaved);
  const bar = (
    <IonToolbar>
      <div className={styles.bar}>
        <IonButton fill="clear" color="medium" onClick={onCancel}>
          {text('cancel')}
        </IonButton>
        <h1 className={styles.title}>{text('edit_profile')}</h1>
        <div className={styles.save}>
          <BarButton isRunning={isSaving} disabled={!hasChanged} onClick={save}>
            {text('save')}
          </BarButton>
        </div>
      </div>
    </IonToolbar>
  );
  return (
    <AppScaffold topBar={bar}>
      <div className={styles.body} inert={isSaving}>
        {children}
      </div>
    </AppScaffold>
  );
}
