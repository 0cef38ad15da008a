import type { AnalyticsService } from '#/core/analytics/analyticsService';
import { print } from '#/core/records/printing';
import { session } from '#/core/session/session';
import { AppRouteInfo } from '#/models/navigation';
import type { AppNavigator } from '#/navigation/navigator';

interface SessionExpiryServices {
  readonly navigator: Pick<AppNavigator, 'replaceAll'>;
  readonly analytics: Pick<AnalyticsService, 'logEvent'>;
}

/** Opens the sign-in page when the backend has ended the session. */
export function handleSessionExpiry({ navigator, analytics }: SessionExpiryServices): void {
  session().onExpiry(({ errorId, reply, requestHeaders, replyHeaders }) => {
    const details = { 'Error Code': errorId, 'Json response': print(reply) };
    void analytics.logEvent('Request:: Error', { ...details, ...requestHeaders });
    void analytics.logEvent('Response:: Error', { ...details, ...replyHeaders });
    navigator.replaceAll([AppRouteInfo.login({ softLoggedOut: true })]);
  });
}
