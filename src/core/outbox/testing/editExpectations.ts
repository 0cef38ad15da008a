import { isSameJson } from '#/core/records/isSameJson';
import type { Button, FailureMessage } from './failureMessage';
import type { Scenario } from './scenario';
import { CRASH_TIMEOUT_MS } from './sendExpectations';
import type { EditForm } from './simulatedForms';
import type { SimulatedPage } from './simulatedPage';
import type { SentRequest, SharedRecord } from './unreliableBackend';

/** After this time, an edit is only saved if the user presses a button. */
const SAVING_WINDOW_MS = 15 * 60_000;

interface SubmittedValue {
  readonly value: string;
  readonly pressedAt: number;
}

/** The changes of a user in a form, also after a reload, until they are saved or discarded. */
export class RecordChange {
  /** The values in the form, without those in `entered`. */
  shown: SharedRecord = {};
  /** The values that the user has entered since the last press. */
  readonly entered = new Map<string, string>();
  readonly submitted = new Map<string, SubmittedValue>();
  /** Values that were saved, or that the user has restored. Others may have replaced them since. */
  readonly arrived = new Map<string, string>();
  /** All values that the form has shown or replaced, such as "name: Larks". */
  readonly known = new Set<string>();
  lastPress: EditPress | undefined;
  isOver = false;

  constructor(public draftId: string | undefined) {}

  /** The user has entered a value, or has put the previous one back. */
  enter(field: string, value: string): void {
    this.known.add(`${field}: ${value}`);
    if (value !== this.shown[field]) this.entered.set(field, value);
    else {
      this.entered.delete(field);
      this.arrived.set(field, value);
    }
  }
}

/** A press on "Save". */
export interface EditPress {
  readonly change: RecordChange;
  /** The record that the form has shown. */
  readonly shown: SharedRecord;
  /** The values that the user has changed. */
  readonly values: ReadonlyMap<string, SubmittedValue>;
  readonly pressedAt: number;
  /** The page that reports the outcome, since `claimedAt`. */
  page: SimulatedPage;
  claimedAt: number;
  /** The time of the press, or of the last "Try Again". */
  triggeredAt: number;
  isFormOpen: boolean;
  hasFailed: boolean;
  isRead: boolean;
}

interface Save extends SentRequest {
  /** The presses on "Save" that may have sent this request. */
  readonly presses: readonly EditPress[];
}

/** Checks what users may expect when they edit a record that others edit, too. */
export class EditExpectations {
  readonly #changes: RecordChange[] = [];
  readonly #presses: EditPress[] = [];
  readonly #saves: Save[] = [];

  constructor(private readonly scenario: Scenario) {}

  /** Returns the change that the form shows. It continues after a reload. */
  openForm(form: EditForm): RecordChange {
    const draftId = form.draft.id;
    const openChange = this.#changes.find(
      (change) => draftId !== undefined && change.draftId === draftId,
    );
    if (draftId && !openChange) this.scenario.reportProblem('the form shows unknown changes');
    if (openChange?.isOver) this.scenario.reportProblem('discarded changes are back in the form');
    const change = openChange ?? new RecordChange(draftId);
    if (!openChange) this.#changes.push(change);
    this.showLatest(change, form);
    return change;
  }

  /** The form has merged the latest values. */
  showLatest(change: RecordChange, { values }: EditForm): void {
    const { entered, submitted, arrived } = change;
    const latestRecord = this.scenario.backend.record;
    for (const [field, latest] of Object.entries(latestRecord)) {
      const shown = values[field] ?? '';
      const earlierValue = submitted.get(field);
      // The form doesn't show a saved value any more if others have replaced it.
      if (earlierValue && shown !== earlierValue.value && this.#wasSaved(field, earlierValue))
        submitted.delete(field);
      const submittedValue = submitted.get(field)?.value;
      const wanted = entered.get(field) ?? submittedValue;
      if (shown !== (wanted ?? latest) && shown !== arrived.get(field))
        this.scenario.reportProblem(`the form shows ${field}: ${shown}, not ${wanted ?? latest}`);
      change.known.add(`${field}: ${shown}`).add(`${field}: ${latest}`);
      // If others have saved the same value, the field counts as unchanged.
      if (wanted === latest && !(entered.has(field) && submittedValue)) {
        entered.delete(field);
        submitted.delete(field);
        arrived.set(field, latest);
      }
      const isEntered = entered.has(field);
      change.shown = { ...change.shown, [field]: isEntered ? (submittedValue ?? latest) : shown };
    }
  }

  press(change: RecordChange, page: SimulatedPage): EditPress {
    const now = Date.now();
    // "Try Again" may replace the values that were saved at the time of this press.
    for (const [field, value] of Object.entries(this.scenario.backend.record))
      change.known.add(`${field}: ${value}`);
    for (const [field, value] of change.entered) {
      change.submitted.set(field, { value, pressedAt: now });
      change.arrived.delete(field);
    }
    change.shown = { ...change.shown, ...Object.fromEntries(change.entered) };
    change.entered.clear();
    const times = { pressedAt: now, claimedAt: now, triggeredAt: now };
    const state = { isFormOpen: true, hasFailed: false, isRead: false };
    const values = new Map(change.submitted);
    const press = { change, shown: change.shown, values, page, ...times, ...state };
    change.lastPress = press;
    this.#presses.push(press);
    return press;
  }

  /** The app sends a request with the whole record. */
  save(newRecord: SharedRecord, currentRecord: SharedRecord): Save {
    const changes = Object.entries(newRecord).filter(
      ([field, value]) => value !== currentRecord[field],
    );
    const pendingPresses = this.#changes.flatMap(({ lastPress, isOver }) =>
      lastPress && !lastPress.isRead && !isOver ? lastPress : [],
    );
    const isWanted = ({ change }: EditPress, field: string, value: string) =>
      (change.submitted.get(field)?.value ?? change.arrived.get(field)) === value;
    for (const [field, value] of changes) {
      const change = `${field}: ${value} instead of ${currentRecord[field]}`;
      const presses = pendingPresses.filter((press) => isWanted(press, field, value));
      if (presses.length === 0) this.scenario.reportProblem(`nobody wants to save ${change}`);
      else if (
        !presses.some((press) => this.#mayReplace(press, `${field}: ${currentRecord[field]}`))
      )
        this.scenario.reportProblem(`saved ${change} without the user`);
    }
    const presses = pendingPresses.filter((press) =>
      changes.every(([field, value]) => isWanted(press, field, value)),
    );
    const save = { presses, hasFailed: false };
    this.#saves.push(save);
    return save;
  }

  /**
   * A new press always wins. A repetition must not replace a value that the user hasn't seen. After a
   * restart, the app must not repeat a request that may have arrived, because others may have undone
   * it since.
   */
  #mayReplace(press: EditPress, currentValue: string): boolean {
    const { page, hasFailed, pressedAt, triggeredAt, change } = press;
    if (!page.isClosed && !hasFailed) return true;
    const wasSent = this.#saves.some(
      ({ presses, hasFailed }) => !hasFailed && presses.length === 1 && presses[0] === press,
    );
    if (triggeredAt === pressedAt && wasSent) return false;
    return change.known.has(currentValue) && Date.now() - triggeredAt < SAVING_WINDOW_MS;
  }

  /** Returns the press whose outcome a page reports although its form has closed. */
  findPress(record: SharedRecord, page: SimulatedPage, isResult: boolean): EditPress | undefined {
    const isOrphaned = ({ page: lastPage, claimedAt }: EditPress) =>
      lastPage.isClosing || Date.now() - claimedAt > CRASH_TIMEOUT_MS;
    const isReportedByForm = (press: EditPress) =>
      press.page === page && press.claimedAt === press.pressedAt && press.isFormOpen;
    const unreadPresses = this.#presses.filter(
      (press) => !press.isRead && !press.change.isOver && !isReportedByForm(press),
    );
    const presses = [
      ...unreadPresses.filter((press) => press.page === page),
      ...unreadPresses.filter((press) => press.page !== page && isOrphaned(press)),
    ];
    const isEqual = ({ shown }: EditPress) => isSameJson(shown, record);
    // Fields that the user hasn't changed may have been updated since.
    const hasSameChanges = ({ values }: EditPress) =>
      [...values].every(([field, { value }]) => record[field] === value);
    // Several forms may show the same, and only some of them are saved. A later press of the same
    // form replaces the earlier ones.
    const rank = (press: EditPress) =>
      (press.change.lastPress === press ? 0 : 2) + (press.page === page ? 0 : 1);
    const equalPresses = presses
      .filter(isEqual)
      .sort((a, b) => rank(a) - rank(b) || a.values.size - b.values.size);
    const press =
      equalPresses.find((press) => (this.#findUnsaved(press).length === 0) === isResult) ??
      equalPresses[0] ??
      presses.find(hasSameChanges);
    if (press) Object.assign(press, { page, claimedAt: Date.now() });
    else this.scenario.reportProblem(`the edit was reported again: ${JSON.stringify(record)}`);
    return press;
  }

  /** A message says that the changes are saved. */
  showResult(press: EditPress): void {
    const { change, values } = press;
    for (const field of this.#findUnsaved(press))
      this.scenario.reportProblem(`${field} was reported as saved, but isn't`);
    for (const [field, submitted] of values) {
      if (change.submitted.get(field) !== submitted) continue;
      change.submitted.delete(field);
      change.arrived.set(field, submitted.value);
    }
    press.isRead = true;
  }

  #findUnsaved = ({ values }: EditPress): readonly string[] =>
    [...values].flatMap(([field, value]) => (this.#wasSaved(field, value) ? [] : field));

  /** Whether the backend has stored a value at any time since the press. */
  #wasSaved(field: string, { value, pressedAt: since }: SubmittedValue): boolean {
    const { versions } = this.scenario.backend;
    return versions.some(
      ({ record }, index) =>
        record[field] === value && (versions[index + 1]?.savedAt ?? Infinity) >= since,
    );
  }

  showFailure({ reason }: FailureMessage, press: EditPress): void {
    const { hasFailed, pressedAt, claimedAt } = press;
    const isFirstAttempt = !hasFailed && claimedAt === pressedAt;
    press.hasFailed = true;
    if (!isFirstAttempt || reason === 'outcome_unknown') return;
    if (reason === 'changed_meanwhile')
      this.scenario.reportProblem('a new press was rejected because of other changes');
    const mayBeSaved = this.#saves.some(
      ({ presses, hasFailed }) => !hasFailed && presses.length === 1 && presses[0] === press,
    );
    if (mayBeSaved)
      this.scenario.reportProblem('the edit was reported as not saved, but may have arrived');
  }

  answer(press: EditPress, button: Button, page: SimulatedPage): void {
    const now = Date.now();
    if (button === 'close') {
      press.isRead = true;
      return;
    }
    Object.assign(press, { page, claimedAt: now });
    // The message may be about another form that shows the same.
    for (const other of this.#presses)
      if (isSameJson(other.shown, press.shown)) other.triggeredAt = now;
  }

  /** The user closes a form. Unless it is being saved, this discards the changes. */
  closeForm(change: RecordChange, { isSending, draft }: EditForm): void {
    change.entered.clear();
    for (const press of this.#presses) if (press.change === change) press.isFormOpen = false;
    if (!isSending && !draft.isSubmitted) change.isOver = true;
  }

  /** The user has signed out, which deletes everything that wasn't saved. */
  forget(): void {
    for (const change of this.#changes) change.isOver = true;
  }

  /** @param foundChanges those that the users have found in forms */
  checkEnd(foundChanges: readonly RecordChange[]): void {
    for (const change of this.#changes) {
      const { isOver, entered, submitted } = change;
      if (isOver || foundChanges.includes(change)) continue;
      for (const [field, value] of entered)
        if (!this.#wasSaved(field, { value, pressedAt: 0 }))
          this.scenario.reportProblem(`${field}: ${value} was lost`);
      for (const [field, value] of submitted)
        if (!this.#wasSaved(field, value))
          this.scenario.reportProblem(`${field}: ${value.value} was neither saved nor reported`);
    }
  }
}
