/*
 * Declares what a simulated page can send, and connects each kind to the unreliable backend.
 * Requests are recorded before they are sent, and then updated when they arrive or fail, so that
 * tests can compare what the app believes with what has happened. The kinds differ in how a
 * repeated or uncertain request is treated.
 */
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { editSubmission } from '../recordEdits';
import { submission } from '../submission';
import type { ClosablePage } from './closablePage';
import { type GroupForm, toGroupForm, toSharedRecord } from './groupForm';
import type { SentRequest } from './unreliableBackend';

const successMessage = { message: 'done' };

/** The declarations of a simulated page. The input of payments and posts is their content. */
export function createSubmissions(page: ClosablePage) {
  const { browser } = page;
  const { backend } = browser;
  const send = async (request: SentRequest, action: () => void) => {
    try {
      await page.mutate(action);
    } catch (failure) {
      // Stays false if the page is closing or the outcome is unknown, because the request may
      // still arrive, as with the backend's "late" outcome.
      request.hasFailed = !page.isClosing && !(failure instanceof OutcomeUnknownException);
      throw failure;
    }
  };
  const sendItem = async (content: string) => {
    const item = { content, user: browser.user, hasArrived: false, hasFailed: false };
    // Added before sending, so the list also holds items that never arrive. Whoever reads it has
    // to check hasArrived.
    backend.items.push(item);
    await send(item, () => {
      item.hasArrived = true;
    });
    return successMessage;
  };
  return {
    /** A payment, such as "50 for Tom". Its outcome can't be verified. */
    payment: submission({
      kind: 'payment',
      // "50 for Tom" gives "Tom", so the amount doesn't matter for the key.
      dedupeKey: (content: string) => content.split(' for ')[1] ?? '',
      name: (content) => content,
      send: sendItem,
    }),
    /** A vote, such as "vote for 7". Repeating it has no effect. */
    vote: submission({
      kind: 'vote',
      dedupeKey: (content: string) => content,
      name: (content) => content,
      send: sendItem,
      isIdempotent: true,
    }),
    post: submission({
      kind: 'post',
      dedupeKey: (content: string) => content,
      name: (content) => content,
      prepare: () => page.read(() => backend.items.length),
      send: sendItem,
      verify: (content, earlierCount: number | undefined) =>
        page.read(() => {
          // Without an earlier count, an older post with the same content couldn't be told from
          // this one, so there is no answer.
          if (earlierCount === undefined) return undefined;
          // With an earlier count of 3, the first three items are skipped and only those from
          // index 3 on can match.
          const newItems = backend.items.slice(earlierCount);
          const isMatch = newItems.some((item) => item.content === content && item.hasArrived);
          return isMatch ? successMessage : undefined;
        }),
    }),
    group: editSubmission<GroupForm>({
      kind: 'group',
      name: (form) => JSON.stringify(toSharedRecord(form)),
      fetch: () => page.read(() => toGroupForm(backend.record)),
      save: (_, newForm, currentForm) => {
        const newRecord = toSharedRecord(newForm);
        // The backend hears of the edit before the request is processed, even if it gets lost.
        // Only the action below changes the record.
        const request = backend.onSave(newRecord, toSharedRecord(currentForm));
        return send(request, () => backend.saveRecord(newRecord));
      },
      message: () => 'saved',
    }),
  };
}
