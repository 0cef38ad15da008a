import { analyticsService } from '#/core/analytics/analyticsService';
import { print } from '#/core/records/printing';
import { session } from '#/core/session/session';
import { text } from '#/messages/text';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import type { AppStateBloc } from '../appState';
import { waitForStartUp } from '../start/waitForStartUp';
import { deleteUserData, leaveExpiredSession } from './endSession';

/** Opens the welcome page when the backend has ended the session. */
export function handleSessionExpiry(bloc: AppStateBloc): void {
  let hasStarted = false;
  void waitForStartUp().then(() => {
    hasStarted = true;
  });
  session().onExpiry(({ errorId, reply, requestHeaders, replyHeaders }) => {
    const details = { 'Error Code': errorId, 'Json response': print(reply) };
    void analyticsService().logEvent('Request:: Error', { ...details, ...requestHeaders });
    void analyticsService().logEvent('Response:: Error', { ...details, ...replyHeaders });
    if (hasStarted) return void leaveExpiredSession(bloc);
    // The app has shown nothing of the user yet. A restart would lose the link that has started it, which opens
    // after the sign-in.
    bloc.emit({ onPageError: text('session_ended') });
    appNavigator().replaceAll([AppRouteInfo.login()]);
    void deleteUserData();
  });
}
