/*
 * Shows a page with one button that opens a second page with only a title, a back button and a
 * line of text. It is the baseline for opening pages in the app. The benchmark finds the buttons
 * by the names Open and Back.
 */
import {
  IonApp,
  IonBackButton,
  IonButton,
  IonButtons,
  IonContent,
  IonHeader,
  IonNav,
  IonNavLink,
  IonTitle,
  IonToolbar,
  setupIonicReact,
} from '@ionic/react';
import '@ionic/react/css/core.css';
import { createRoot } from 'react-dom/client';

const FirstPage = () => (
  <IonContent>
    <IonNavLink component={() => <SecondPage />}>
      <IonButton>Open</IonButton>
    </IonNavLink>
  </IonContent>
);

const SecondPage = () => (
  <>
    <IonHeader>
      <IonToolbar>
        <IonButtons slot="start">
          <IonBackButton text="Back" />
        </IonButtons>
        <IonTitle>Second</IonTitle>
      </IonToolbar>
    </IonHeader>
    <IonContent>Nothing else</IonContent>
  </>
);

setupIonicReact();
createRoot(document.getElementById('root') as HTMLElement).render(
  <IonApp>
    <IonNav root={() => <FirstPage />} />
  </IonApp>,
);
