import { singleton } from '#/core/locator/services';
import { Observable } from '#/core/observable';

interface BackgroundOutcome {
  readonly id: string;
  /** The message for the user, with the name of the submission. */
  readonly message: string;
}

/** The latest outcome of a submission whose page has closed. */
export const backgroundOutcome = singleton(
  () => new Observable<BackgroundOutcome | undefined>(undefined),
);
