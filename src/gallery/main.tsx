import { IonApp, setupIonicReact } from '@ionic/react';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import '#/views/theme/theme.css';
import { showPresses } from '#/views/theme/showPresses';
import { Gallery } from './Gallery';

setupIonicReact({ mode: 'ios' });
showPresses();

const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <StrictMode>
      <IonApp>
        <Gallery />
      </IonApp>
    </StrictMode>,
  );
}
