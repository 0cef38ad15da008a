import { singleton } from '#/core/locator/services';
import { Observable } from '#/core/observable';

/** Whether all pages or the app are about to be reloaded. Until then, the app ignores input and links. */
export const isReloading = singleton(() => new Observable(false));
