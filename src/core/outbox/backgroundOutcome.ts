import { singleton } from '#/core/locator/services';
import { Observable } from '#/core/observable';

interface BackgroundOutcome {
  /** The id of the stored submission. Edits have none. */
  readonly id?: string;
  readonly name: string;
  /** The message about the result. `undefined` if the submission wasn't sent. */
  readonly message?: string;
}

/** The latest outcome of a submission whose page has closed. */
export const backgroundOutcome = singleton(
  () => new Observable<BackgroundOutcome | undefined>(undefined),
);
