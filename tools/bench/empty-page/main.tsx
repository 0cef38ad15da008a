/*
 * Renders one Ionic button and nothing else, as the baseline for the time until the app shows
 * something.
 */
import { IonApp, IonButton, IonContent, IonPage, setupIonicReact } from '@ionic/react';
import '@ionic/react/css/core.css';
import { createRoot } from 'react-dom/client';

setupIonicReact();
createRoot(document.getElementById('root') as HTMLElement).render(
  <IonApp>
    <IonPage>
      <IonContent>
        <IonButton>Empty</IonButton>
      </IonContent>
    </IonPage>
  </IonApp>,
);
