/*
 * Plays a user who edits the shared record through edit forms and reports each step to
 * EditExpectations, which judges what the app says. An open form is kept together with its
 * RecordChange, so typing, saving, refreshing and leaving update both. Saving creates a press, and
 * the reader made for it links later messages to that edit. Messages without their own press are
 * matched by the record in their text. At the end, newly opened forms show which drafts can be
 * restored.
 */
import { sleep } from '#/core/sleep';
import { EditExpectations, type EditPress, type RecordChange } from './editExpectations';
import type { OpenPage, Scenario } from './scenario';
import type { EditForm } from './simulatedForms';
import type { Reader, SimulatedPage } from './simulatedPage';

interface OpenForm {
  readonly page: SimulatedPage;
  readonly form: EditForm;
  readonly change: RecordChange;
}

/** Edits the shared record at random, while colleagues edit it as well. */
export class SimulatedEditor {
  readonly #expectations: EditExpectations;
  readonly #forms: OpenForm[] = [];

  constructor(private readonly scenario: Scenario) {
    this.#expectations = new EditExpectations(scenario);
    // Runs before the request goes out, so that lost requests are noted as well. The returned
    // object is the one on which the page may later set hasFailed.
    scenario.backend.onSave = (newRecord, currentRecord) => {
      scenario.log(`sends ${JSON.stringify(newRecord)} for ${JSON.stringify(currentRecord)}`);
      return this.#expectations.save(newRecord, currentRecord);
    };
  }

  readonly edit = (openPage: OpenPage): void => {
    const { random, log } = this.scenario;
    const { page } = openPage;
    const openForm =
      this.#findForms(page).find(({ form }) => !form.isSending) ?? this.#open(openPage);
    const { form, change } = openForm;
    for (const _ of random([[1], [1, 2]])) {
      const [field, newValue] = this.#chooseValue();
      // One time in three on average, the user enters the value from change.shown again, or an
      // empty text if it has no such field. An edit can thus undo itself.
      const value = random([newValue, newValue, change.shown[field] ?? '']);
      log(`enters ${field}: ${value}`);
      form.type(field, value);
      change.enter(field, value);
    }
    // If the draft has no id at this point, the change keeps the one it had.
    change.draftId = form.draft.id ?? change.draftId;
    if (random([true, true, true, false])) this.#save(openForm);
  };

  /** Returns a new value, or one that the field has had before. */
  #chooseValue(): readonly [field: string, value: string] {
    const { random, backend, createNumber } = this.scenario;
    const field = random(['name', 'name', 'name', 'about', 'posts', 'running', 'chess']);
    if (field !== 'name' && field !== 'about') return [field, random(['on', 'off'])];
    const earlierValues = backend.versions.map(({ record }) => record[field] ?? '');
    const newValue = `${field} ${createNumber()}`;
    return [field, random([newValue, newValue, random(earlierValues)])];
  }

  #open({ page, tab }: OpenPage): OpenForm {
    const form = new tab.EditForm(page);
    if (form.draft.id) this.scenario.log(`finds ${JSON.stringify(form.values)}`);
    const openForm = { page, form, change: this.#expectations.openForm(form) };
    this.#forms.push(openForm);
    return openForm;
  }

  #save({ page, form, change }: OpenForm): void {
    this.scenario.log(`saves the form: ${JSON.stringify(form.values)}`);
    // The press is registered before the save starts, because arguments are evaluated first.
    // Nothing waits for the save, so the id below is read while it may still be running.
    void form.save(this.createReader(page, this.#expectations.press(change, page)));
    change.draftId = form.draft.id;
  }

  readonly leave = ({ page }: OpenPage): void => {
    const [openForm] = this.#findForms(page);
    if (!openForm) return;
    const { form, change } = openForm;
    this.scenario.log(`leaves the form${form.isSending ? ' while it is being saved' : ''}`);
    // The expectations are told while the form and its draft are still open.
    this.#expectations.closeForm(change, form);
    form.close();
  };

  /** The forms show the latest record. */
  readonly refresh = ({ page }: OpenPage): void => {
    for (const { form, change } of this.#findForms(page)) {
      form.showLatest();
      this.#expectations.showLatest(change, form);
    }
  };

  readonly editAsColleague = (): void => {
    const { backend, log } = this.scenario;
    const [field, value] = this.#chooseValue();
    log(`a colleague changes ${field}: ${value}`);
    // Goes straight into the versions, without process or onSave, so a colleague's change can't
    // get lost. The other fields keep their latest values.
    backend.saveRecord({ ...backend.record, [field]: value });
  };

  /**
   * Closed forms stay in the list, hence the check of isOpen. A form that is still open when its
   * save succeeds closes itself.
   */
  #findForms = (page: SimulatedPage): readonly OpenForm[] =>
    this.#forms.filter((openForm) => openForm.page === page && openForm.form.isOpen);

  /** @param ownPress is missing for messages about forms that have closed */
  createReader(page: SimulatedPage, ownPress?: EditPress): Reader {
    const { log, chooseButton } = this.scenario;
    // The name of an edit is its record as JSON. It is parsed only if there is no own press.
    const findPress = (name: string, isResult: boolean) =>
      ownPress ?? this.#expectations.findPress(JSON.parse(name), page, isResult);
    return {
      readFailure: async (message, show) => {
        const press = findPress(message.subject, false);
        if (press) this.#expectations.showFailure(message, press);
        return show(async () => {
          log(`reads ${JSON.stringify(press?.shown)}: ${message.reason}`);
          const button = await chooseButton(message, page);
          log(`${JSON.stringify(press?.shown)}: ${button}`);
          if (press && button) this.#expectations.answer(press, button, page);
          return button ?? 'close';
        });
      },
      readSuccess: async (message, show) => {
        if (!page.isVisible) return;
        // Cuts at the last separator, because a value in the record may contain one too:
        // '{"name":"Larks"}: saved' leaves '{"name":"Larks"}'.
        const press = findPress(message.slice(0, message.lastIndexOf(': ')), true);
        if (press) this.#expectations.showResult(press);
        await show(async () => {
          log(`reads ${message}`);
          await sleep(1000);
        });
      },
    };
  }

  /** The user signs out. */
  forget(): void {
    this.#expectations.forget();
  }

  /** Opens enough forms to restore all drafts. */
  checkEnd(openPages: readonly OpenPage[]): void {
    const changes = openPages.flatMap((openPage) =>
      Array.from({ length: 8 }, () => this.#open(openPage).change),
    );
    this.#expectations.checkEnd(changes);
  }
}
