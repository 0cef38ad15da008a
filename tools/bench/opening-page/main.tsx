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

const First = () => (
  <IonContent>
    <IonNavLink component={() => <Second />}>
      <IonButton>Open</IonButton>
    </IonNavLink>
  </IonContent>
);

const Second = () => (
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
    <IonNav root={() => <First />} />
  </IonApp>,
);
