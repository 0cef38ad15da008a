// @vitest-environment happy-dom
import { act, StrictMode, useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { resetServices } from '#/core/locator/services';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { Draft } from './draft';
import { deleteOtherUsersData, deleteUnsentData, drafts, releaseUnsentData } from './unsentData';
import { useDraftState } from './useDraft';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

/**
 * Signing in deletes the stored drafts of everyone else, so the same user finds their drafts
 * again, but a user who returns after somebody else doesn't.
 */
async function signIn(user: string) {
  await preferences().set('user_id', user);
  deleteOtherUsersData();
}

// The services are reset first, so that the memory preferences replace those of a fresh set. The
// user signs in last, because the id is stored in these preferences.
beforeEach(() => {
  resetServices();
  preferences.replace(memoryPreferences());
  return signIn('ana');
});

interface NoteForm {
  text: string;
  setText: (text: string) => void;
  draft: Draft;
}

function NotePage({ form }: { readonly form: NoteForm }) {
  const [text, setText, draft] = useDraftState('a note', '');
  // Without a dependency array the effect runs after every render, so `form` has the latest text
  // and setter. `void` discards the returned object, which React would otherwise take for a
  // cleanup function.
  useEffect(() => void Object.assign(form, { text, setText, draft }));
  return null;
}

/** Opens a page with a draft. `finish` ends a press after the user has read the outcome. */
async function openNote(enteredText = '') {
  const form = {} as NoteForm;
  let endPress = () => {};
  const press = new Promise<void>((resolve) => {
    endPress = resolve;
  });
  const root = createRoot(document.createElement('div'));
  // In development, `StrictMode` runs effects, cleans them up and runs them again. Every test
  // therefore also covers a draft that is closed and reopened right after mounting.
  await act(async () =>
    root.render(
      <StrictMode>
        <NotePage form={form} />
      </StrictMode>,
    ),
  );
  if (enteredText) await act(async () => form.setText(enteredText));
  return {
    form,
    // The promise isn't awaited, because it settles only after `finish`, and `act` would wait for
    // it forever.
    send: () => act(async () => void form.draft.keepDuring(press)),
    finish: (isAccepted: boolean) =>
      act(async () => {
        // An accepted draft is deleted before the press ends, so `keepDuring` finds no id and
        // releases nothing. A rejected one still has its id, and is released for the next page
        // unless an open page shows it.
        if (isAccepted) form.draft.delete();
        endPress();
      }),
    close: () => act(async () => root.unmount()),
  };
}

type Note = Awaited<ReturnType<typeof openNote>>;

/** Opens and closes notes. Closing deletes a draft, so the next note restores the next one. */
async function expectDrafts(...texts: readonly string[]) {
  // The additional empty text proves that nothing else is left: for two expected drafts, three
  // notes open, and the third must start empty.
  for (const text of [...texts, '']) {
    const note = await openNote();
    expect(note.form.text).toBe(text);
    await note.close();
  }
}

/** Reloads the page without unmounting its components. */
const reload = () => {
  // The old services must release their drafts before they are reset, and the preferences are
  // carried over because they hold what is stored. Components that are still mounted keep their
  // `Draft` of the old services, so a test can close them afterwards.
  const storedPreferences = preferences();
  releaseUnsentData();
  resetServices();
  preferences.replace(storedPreferences);
};

/** After the end of a session, the page reloads. */
const endSession = async () => {
  await preferences().set('isLoggedIn', true);
  const emptyError = { errorId: '', reply: {}, requestHeaders: {}, replyHeaders: {} };
  await session().expire({ ...emptyError, cookie: session().cookie });
  reload();
};

test.each<[name: string, simulateUser: (note: Note) => unknown, isKept: boolean]>([
  ['deleted when the user closes its page', (note) => note.close(), false],
  ['kept when the page is reloaded', reload, true],
  [
    'kept when the session expires',
    async (note) => {
      // The old page unmounts only after the reload. Its `close` must then leave the stored draft
      // alone, since that draft is no longer its own.
      await endSession();
      await note.close();
      await signIn('ana');
    },
    true,
  ],
  [
    'deleted when the session expires and another user signs in',
    async (note) => {
      await endSession();
      await note.close();
      await signIn('ben');
      await signIn('ana');
    },
    false,
  ],
  [
    'deleted when the user signs out',
    async (note) => {
      deleteUnsentData();
      await preferences().clearSession();
      await note.close();
      await signIn('ana');
    },
    false,
  ],
])('a draft is %s', async (_, simulateUser, isKept) => {
  await simulateUser(await openNote('Well done'));
  await expectDrafts(...(isKept ? ['Well done'] : []));
});

// These pages close while the press is pending, so `close` must not delete the draft. What happens
// to it is decided later, by the outcome and by who is signed in.
test.each<[name: string, simulateUser: (note: Note) => unknown, isKept: boolean]>([
  ['kept if it is rejected', (note) => note.finish(false), true],
  ['deleted if it arrives', (note) => note.finish(true), false],
  [
    'deleted if it is rejected after another user has signed in',
    async (note) => {
      // The second user's sign-in removes the draft during the press. The late rejection must not
      // bring it back.
      await signIn('ben');
      await note.finish(false);
      await signIn('ana');
    },
    false,
  ],
  [
    'kept if it is rejected after the session has expired',
    async (note) => {
      await endSession();
      await note.finish(false);
      await signIn('ana');
    },
    true,
  ],
  [
    'kept if it is rejected after another draft was deleted',
    async (note) => {
      // The second note has the same key, but starts empty because the first draft is still in
      // use. Closing it must delete only its own draft.
      await (await openNote('Never mind')).close();
      await note.finish(false);
    },
    true,
  ],
])('a draft whose page closes while it is sent is %s', async (_, simulateUser, isKept) => {
  const note = await openNote('Well done');
  await note.send();
  await note.close();
  await simulateUser(note);
  await expectDrafts(...(isKept ? ['Well done'] : []));
});

// Here the press ends while the page is open, so `keepDuring` doesn't release the draft. It is no
// longer pressed either, so `close` deletes it as usual.
test('a rejected draft is deleted if the user closes the page after reading the reason', async () => {
  const note = await openNote('Well done');
  await note.send();
  await note.finish(false);
  await note.close();
  await expectDrafts();
});

test('restores both drafts if two are rejected after their pages have closed', async () => {
  // The notes open one after the other, which fixes the age of their drafts. `findClosed` returns
  // the oldest first, hence the order of the expected texts.
  const notes = [await openNote('Well done'), await openNote('Thank you')];
  for (const note of notes) {
    await note.send();
    await note.close();
  }
  for (const note of notes) await note.finish(false);
  await expectDrafts('Well done', 'Thank you');
});

test('does not restore a draft that another page has open', async () => {
  const note = await openNote('Well done');
  await expectDrafts();
  expect(note.form.text).toBe('Well done');
  await note.send();
  await endSession();
  await note.close();
  await note.finish(false);
  await signIn('ana');
  await expectDrafts('Well done');
});

// Unlike in `reload`, the services stay and the draft is never closed, because such a page can
// come back as it was. Its draft has been released, yet a new form with the same key must not
// restore it.
test('a page from the back/forward cache doesn’t share its draft with a new page', () => {
  const draft = new Draft(drafts(), { key: 'a note' });
  draft.open();
  draft.save('"Well done"');
  releaseUnsentData();
  expect(new Draft(drafts(), { key: 'a note' }).restored).toBeUndefined();
});
