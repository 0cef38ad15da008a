import { single } from '#/core/locator/services';
import { Observable } from '#/core/observable';
import type { Done } from './change';

/** The latest of what came of changes whose page has closed; it names them. */
export const lateOutcomes = single(() => new Observable<Done | undefined>(undefined));
