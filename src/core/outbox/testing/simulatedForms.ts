import { equals } from '#/core/records/equality';
import { backgroundOutcome } from '../backgroundOutcome';
import { Draft, EditDraft } from '../draft';
import { EditPress } from '../editPress';
import type { PressOptions } from '../press';
import { replayChanges } from '../recordEdits';
import { addSubject } from '../runSubmission';
import type { SubmissionResult } from '../submission';
import { drafts, outbox } from '../unsentData';
import { type GroupForm, toGroupForm, toSharedRecord } from './groupForm';
import { type Reader, type SimulatedPage, showAtOnce } from './simulatedPage';
import type { SharedRecord } from './unreliableBackend';

interface PostOptions extends Pick<PressOptions, 'before'> {
  /** Opens an earlier version that has arrived, so that the user can edit it. */
  readonly continueEditing?: (earlierText: string) => void;
}

/** A form with a text. It uses its draft like `useDraftForm`. */
export class PostForm {
  readonly draft = new Draft(drafts(), { key: 'a new post' });
  text = (this.draft.restored as string | undefined) ?? '';
  isOpen = true;
  isSending = false;

  /** @param reader reads the outcome if the draft was sent before a reload */
  constructor(
    private readonly page: SimulatedPage,
    reader: Reader,
  ) {
    this.draft.open();
    this.draft.subscribe(({ input, result }) => {
      this.close();
      void reader.readSuccess(`${input}: ${result.message}`, showAtOnce);
    });
  }

  type(text: string): void {
    this.text = text;
    this.draft.save(text);
  }

  send(reader: Reader, options: PostOptions = {}): Promise<void> {
    const { page, draft, text } = this;
    const { continueEditing, before } = options;
    return page.submit(page.submissions.post, text, {
      ...{ draft, reader, before, form: this },
      onSuccess: ({ message }: SubmissionResult) => {
        this.close();
        void reader.readSuccess(`${text}: ${message}`, showAtOnce);
      },
      continueEditing:
        continueEditing &&
        ((_, earlierText) => {
          this.close();
          continueEditing(earlierText);
        }),
    });
  }

  close(): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.draft.close();
  }
}

/** A form that edits the shared record. It uses its draft like `useEditForm`. */
export class EditForm {
  isOpen = true;
  isSending = false;
  readonly draft;
  #form: GroupForm;
  /** The draft that was last saved. Initially `null`, so that the first save isn't skipped. */
  #savedJson: string | undefined | null = null;
  #isSubmitted = false;

  constructor(private readonly page: SimulatedPage) {
    const latest = this.#latest;
    const edit = { kind: page.submissions.group.kind, id: 'larks', versions: [latest] };
    this.draft = new EditDraft(drafts(), edit);
    const versions = this.#versions;
    const shownForm = (this.draft.restored ?? versions.at(-1)) as GroupForm;
    this.#form = this.#replay(latest, [...versions, shownForm]).at(-1) ?? latest;
    this.draft.open();
    this.#saveDraft();
    this.showLatest();
    this.#isSubmitted = this.draft.isSubmitted;
    drafts().changeCount.subscribe(() => queueMicrotask(() => this.#update()));
  }

  get values(): SharedRecord {
    return toSharedRecord(this.#form);
  }

  get #latest(): GroupForm {
    return toGroupForm(this.page.browser.backend.record);
  }

  get #versions() {
    return this.draft.edit.versions as readonly GroupForm[];
  }

  #replay = (record: GroupForm, versions: readonly GroupForm[]) =>
    replayChanges(this.page.submissions.group, record, versions);

  type(field: string, value: string): void {
    this.#form = toGroupForm({ ...this.values, [field]: value });
    this.#saveDraft();
  }

  /** Updates the fields that the user hasn't changed. */
  showLatest(): void {
    const newVersions = this.#replay(this.#latest, [...this.#versions, this.#form]);
    this.draft.setVersions(newVersions.slice(0, -1));
    this.#form = newVersions.at(-1) ?? this.#form;
    this.#saveDraft();
  }

  /** Like the function that `useEditSubmission` returns. */
  save(reader: Reader): Promise<void> {
    const { page, draft } = this;
    const { group: submission } = page.submissions;
    const form = this.#form;
    const name = submission.name(form, 'larks');
    return page.press(
      new EditPress(drafts(), outbox(), submission),
      async (press) => {
        press.submit(draft, form);
        const result = await addSubject(press.save(), name, () => this.isOpen);
        if (!result) return;
        if (!this.isOpen) return backgroundOutcome().set({ name, message: result.message });
        this.close();
        void reader.readSuccess(`${name}: ${result.message}`, showAtOnce);
      },
      { draft, reader, form: this },
    );
  }

  close(): void {
    if (!this.isOpen) return;
    this.isOpen = false;
    this.draft.close();
  }

  /** Saves the draft when the edit is saved or has failed, like a component that renders again. */
  #update(): void {
    if (!this.isOpen || this.page.isClosed || this.draft.isSubmitted === this.#isSubmitted) return;
    this.#isSubmitted = this.draft.isSubmitted;
    this.#saveDraft();
  }

  /** Like the effect of `useSaveDraft`, which only runs if the value has changed. */
  #saveDraft(): void {
    const hasChanged = !equals(this.#form, this.#versions.at(-1));
    const json = hasChanged ? JSON.stringify(this.#form) : undefined;
    if (json === this.#savedJson) return;
    this.#savedJson = json;
    this.draft.save(json && JSON.parse(json));
  }
}
