import { singleton } from '#/core/locator/services';
import { Observable } from '#/core/observable';

/** A link that was opened before the sign-in, and opens after it. */
export const pendingDeepLink = singleton(() => new Observable<URL | undefined>(undefined));
