import { IonApp } from '@ionic/react';
import { useEffect } from 'react';
import { useLanguage } from '#/messages/useLanguage';
import { appNavigator } from '#/navigation/appNavigator';
import { followBrowserHistory } from '#/navigation/history';
import { NavigatorView } from '#/navigation/NavigatorView';
import { PageTableContext } from '#/navigation/pageTable';
import { routes } from './routes';

/** The app as a whole. Another language builds it anew: screens read their texts as they render. */
export function AppRoot() {
  const { tag } = useLanguage();
  useEffect(() => followBrowserHistory(appNavigator()), []);
  return (
    <IonApp key={tag}>
      <PageTableContext value={routes}>
        <NavigatorView />
      </PageTableContext>
    </IonApp>
  );
}
