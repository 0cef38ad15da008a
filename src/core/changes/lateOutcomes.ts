import { single } from '#/core/locator/services';
import { Observable } from '#/core/observable';

interface LateOutcome {
  /** The id of the stored submission. */
  readonly id: string;
  /** Includes the name of the submission. */
  readonly message: string;
}

/** The latest outcome of a submission whose page has closed. */
export const lateOutcomes = single(() => new Observable<LateOutcome | undefined>(undefined));
