import { setupIonicReact } from '@ionic/react';
import { StrictMode } from 'react';
import { createRoot } from 'react-dom/client';
import '#/views/theme/theme.css';
import { AppRoot } from '#/app/AppRoot';
import { preferences } from '#/core/preferences/preferences';

setupIonicReact({ mode: 'ios' });
await preferences.open();

const root = document.getElementById('root');
if (root) {
  createRoot(root).render(
    <StrictMode>
      <AppRoot />
    </StrictMode>,
  );
}
