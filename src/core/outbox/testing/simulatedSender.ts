/*
 * Plays a user who pays, votes and writes posts, and reports each step to SendExpectations.
 * Payments and votes go directly to the page, while posts go through forms whose drafts can
 * outlive them. Sending registers a press first, and the reader made for it passes on failures,
 * answers and results. Next to the expectations, the class keeps the texts that the user would
 * still expect to find, and reports a problem if one is lost or a finished one returns.
 */
import { sleep } from '#/core/sleep';
import type { SubmissionResult } from '../submission';
import type { OpenPage, Scenario } from './scenario';
import { isVote, SendExpectations, type SendPress } from './sendExpectations';
import type { PostForm } from './simulatedForms';
import { type Reader, type SimulatedPage, showAtOnce } from './simulatedPage';

/** Sends payments and posts at random, and reads what the app says about them. */
export class SimulatedSender {
  readonly #expectations: SendExpectations;
  readonly #forms: { readonly page: SimulatedPage; readonly form: PostForm }[] = [];
  #payments: string[] = [];
  /** The texts in forms that weren't sent or discarded. */
  #texts: string[] = [];

  constructor(private readonly scenario: Scenario) {
    this.#expectations = new SendExpectations(scenario);
  }

  readonly pay = ({ page }: OpenPage): void => {
    const { random, createNumber } = this.scenario;
    // Two of three payments on average go to Tom. The recipient is the dedupeKey, so "50 for Tom"
    // and a later payment of another amount to Tom share a key.
    const payment = `${createNumber()} for ${random(['Tom', 'Tom', 'Eva'])}`;
    this.#payments.push(payment);
    this.#send(page, payment);
  };

  readonly payAgain = ({ page }: OpenPage): void => {
    // Payments stay in the list after they are sent, so the same content can be repeated any
    // number of times until the user signs out.
    if (this.#payments.length > 0) this.#send(page, this.scenario.random(this.#payments));
  };

  readonly vote = ({ page }: OpenPage): void =>
    this.#send(page, this.scenario.random(['vote for 7', 'vote for 8']));

  #send(page: SimulatedPage, content: string): void {
    this.scenario.log(`sends ${content}`);
    const reader = this.createReader(page, this.#expectations.press(content, page));
    const onSuccess = ({ message }: SubmissionResult) =>
      void reader.readSuccess(`${content}: ${message}`, showAtOnce);
    const { payment, vote } = page.submissions;
    void page.submit(isVote(content) ? vote : payment, content, { reader, onSuccess });
  }

  readonly write = (openPage: OpenPage): void => {
    const { random, createNumber, log } = this.scenario;
    const { page } = openPage;
    const form = this.#findForms(page).find(({ isSending }) => !isSending) ?? this.#open(openPage);
    // An empty form always gets a text. Otherwise the user replaces the text half of the time, and
    // the old one must be dropped before type overwrites it.
    if (!form.text || random([true, false])) {
      this.#dropText(form.text);
      form.type(`post ${createNumber()}`);
      this.#texts.push(form.text);
    }
    log(`writes ${form.text}`);
    if (random([true, true, true, false])) this.#publish(page, form);
  };

  #open({ page, tab }: OpenPage): PostForm {
    // This reader has no press of its own, because the draft may have been sent from an earlier
    // form. Its press is looked up by content.
    const form = new tab.PostForm(page, this.createReader(page));
    this.#forms.push({ page, form });
    if (!form.text) return form;
    this.scenario.log(`finds ${form.text}`);
    this.#expectations.findDraft(form.text);
    if (!this.#texts.includes(form.text))
      this.scenario.reportProblem(`${form.text} is back in the form`);
    return form;
  }

  #publish(page: SimulatedPage, form: PostForm): void {
    const { random, log } = this.scenario;
    const { text } = form;
    log(`sends ${text}`);
    const press = this.#expectations.press(text, page);
    const continueEditing = (earlierText: string) => {
      log(`edits ${earlierText}, now ${text}`);
      // The form has closed by now and the user goes on with the earlier text, so the newer one is
      // no longer expected back.
      this.#dropText(text);
      this.#expectations.continueEditing(press, earlierText);
    };
    void form.send(this.createReader(page, press), {
      continueEditing: random([continueEditing, undefined]),
      // The page doesn't know the earlier posts yet.
      before: random([undefined, undefined, () => undefined]),
    });
  }

  readonly leave = ({ page }: OpenPage): void => {
    const [form] = this.#findForms(page);
    if (!form) return;
    this.scenario.log(`leaves ${form.text}${form.isSending ? ' while it is being sent' : ''}`);
    // A text that is being sent stays in the list, because its outcome is still open and the draft
    // may return.
    if (!form.isSending) this.#dropText(form.text);
    form.close();
  };

  #findForms = (page: SimulatedPage): readonly PostForm[] =>
    this.#forms.flatMap((entry) => (entry.page === page && entry.form.isOpen ? entry.form : []));

  #dropText(text: string): void {
    const index = this.#texts.indexOf(text);
    // Without this check, an index of -1 would make splice remove the last text instead.
    if (index >= 0) this.#texts.splice(index, 1);
  }

  /** @param ownPress is missing for messages about forms that have closed */
  createReader(page: SimulatedPage, ownPress?: SendPress): Reader {
    const { log, chooseButton } = this.scenario;
    return {
      readFailure: async (message, show) => {
        const { reason, subject, next } = message;
        const press = ownPress ?? this.#expectations.findPress(next || subject, page, reason);
        if (press) this.#expectations.showFailure(message, press);
        return show(async () => {
          log(`reads ${press?.content}: ${reason} (${subject}; ${next})`);
          if (message.isToast && subject) await sleep(1000);
          // The page may have been hidden during the pause. The message then closes without an
          // answer for the expectations.
          if (!page.isVisible) return 'close';
          const button = await chooseButton(message, page);
          if (press && button) this.#expectations.answer(message, press, button, page);
          log(`${press?.content}: ${button}`);
          return button ?? 'close';
        });
      },
      readSuccess: async (message, show) => {
        if (!page.isVisible) return;
        // Takes the part before the first separator: "50 for Tom: done" gives "50 for Tom".
        const [content = ''] = message.split(': ');
        const press = ownPress ?? this.#expectations.findPress(content, page);
        await show(async () => {
          log(`reads ${message}`);
          this.#dropText(content);
          if (press) this.#expectations.showResult(press);
          await sleep(1000);
          // A result counts as shown at once, but as read only if the page is still visible after
          // a second.
          if (press && page.isVisible) this.#expectations.readResult(press);
        });
      },
    };
  }

  /** The user signs out. */
  forget(): void {
    this.#expectations.forget();
    this.#payments = [];
    this.#texts = [];
  }

  /** Opens enough forms to restore all drafts. */
  checkEnd(openPages: readonly OpenPage[]): void {
    const texts = openPages.flatMap((openPage) =>
      Array.from({ length: 8 }, () => this.#open(openPage).text),
    );
    // The opposite check is in #open, which reports restored texts that aren't in the list.
    // Together they find both lost and unexpected drafts.
    for (const text of this.#texts)
      if (!texts.includes(text)) this.scenario.reportProblem(`${text} was lost`);
    this.#expectations.checkEnd();
  }
}
