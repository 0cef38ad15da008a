import type { Button, FailureMessage } from './failureMessage';
import type { SimulatedPage } from './simulatedPage';
import type { SimulatedTab } from './simulatedTab';
import type { Random, UnreliableBackend } from './unreliableBackend';

/** The page that a tab shows. */
export interface OpenPage {
  readonly tab: SimulatedTab;
  readonly page: SimulatedPage;
}

/** The surroundings of the simulated users. */
export interface Scenario {
  readonly random: Random;
  readonly backend: UnreliableBackend;
  /** Returns a number for a new content or value. */
  createNumber(): number;
  log(line: string): void;
  reportProblem(problem: string): void;
  /** Returns the button that the user taps after a while, or `undefined` if the page closes. */
  chooseButton(message: FailureMessage, page: SimulatedPage): Promise<Button | undefined>;
}
