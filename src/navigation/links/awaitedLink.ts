import { single } from '#/core/locator/services';
import { Observable } from '#/core/observable';

/** Where somebody was led who has to sign in first: there they arrive afterwards. */
export const awaitedLink = single(() => new Observable<URL | undefined>(undefined));
