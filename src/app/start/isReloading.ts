import { singleton } from '#/core/locator/services';
import { Observable } from '#/core/observable';

/** All pages are about to be built anew: nothing can be pressed or opened until then. */
export const isReloading = singleton(() => new Observable(false));
