// @vitest-environment happy-dom
import { act, useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, test, vi } from 'vitest';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { useWork } from '#/core/state/useWork';
import { session } from './session';
import { useKeptState } from './useKept';

// Tells React that updates run inside `act`; otherwise it would log warnings.
vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
const refusal = new RemoteException(RemoteExceptionKind.serverDefined);
const signIn = (user: string) => preferences().set('user_id', user);
preferences.replace(memoryPreferences());
beforeEach(() => signIn('ana'));

/**
 * Gives a test access to the mounted note: its present text and the functions to change and send
 * it.
 */
interface Sheet {
  text: string;
  write: (text: string) => void;
  send: () => void;
}

/** Where a note is written; `answer` says whether the backend takes it. */
function Note({ sheet, answer }: { readonly sheet: Sheet; readonly answer: Promise<void> }) {
  // Both hooks must name the same place, because `useKeep` looks there for what `useWork` has
  // sent.
  const [text, write] = useKeptState('a note', '');
  const [send] = useWork(() => answer, { draft: 'a note' });
  // Without a dependency list this runs after each render, so the sheet doesn't keep an old text
  // or function. `void` stops React from taking the object for a cleanup function.
  useEffect(() => void Object.assign(sheet, { text, write, send }));
  return null;
}

/**
 * Mounts a note in a root of its own and writes into it if there is a text. Its answer stays
 * pending until the test settles it, so closing and signing in can come before it.
 */
async function openNote(written = '') {
  const sheet = {} as Sheet;
  let settle = (_isTaken: boolean) => {};
  const answered = new Promise<void>((resolve, reject) => {
    settle = (isTaken) => (isTaken ? resolve() : reject(refusal));
  });
  const root = createRoot(document.createElement('div'));
  await act(async () => root.render(<Note sheet={sheet} answer={answered} />));
  if (written) await act(async () => sheet.write(written));
  return {
    sheet,
    // Doesn't wait for the outcome, which the test decides later through `answer`.
    send: () => act(async () => void sheet.send()),
    answer: (isTaken: boolean) => act(async () => settle(isTaken)),
    close: () => act(async () => root.unmount()),
  };
}

const endSession = async () => {
  // These tests store no cookie, and `expire` takes a user with neither cookie nor this flag for
  // signed out and returns before it calls the listeners.
  await preferences().set('isLoggedIn', true);
  const nothing = { errorId: '', reply: {}, requestHeaders: {}, replyHeaders: {} };
  await session().expire({ ...nothing, cookie: session().cookie });
};

type Note = Awaited<ReturnType<typeof openNote>>;

test.each<[what: string, whatHappens: (note: Note) => unknown, isThere: boolean]>([
  ['is refused after its writer has left', (note) => note.answer(false), true],
  ['arrives after its writer has left', (note) => note.answer(true), false],
  [
    'is refused after another user has signed in',
    async (note) => {
      // The refusal arrives while Ben is signed in. The closed note compares him with the user at
      // its closing and keeps nothing, so Ana finds an empty note.
      await signIn('ben');
      await note.answer(false);
      await signIn('ana');
    },
    false,
  ],
  [
    'is refused after the session has ended',
    async (note) => {
      // The note is closed, but its expiry listener stays until the answer has arrived, so the end
      // of the session keeps the draft.
      await endSession();
      await note.answer(false);
      await signIn('ana');
    },
    true,
  ],
  [
    'is refused after another one was put away',
    async (note) => {
      // The second note finds the first one's request already on its way when it opens, so it
      // doesn't take it for its own. Its text is dropped on closing, and the refusal brings back
      // only "Well done".
      await (await openNote('Never mind')).close();
      await note.answer(false);
    },
    true,
  ],
])('a draft that %s', async (_, whatHappens, isThere) => {
  const note = await openNote('Well done');
  await note.send();
  await note.close();
  await whatHappens(note);
  const again = await openNote();
  expect(again.sheet.text).toBe(isThere ? 'Well done' : '');
  await again.close();
});

test('of two drafts that are refused after their writer has left, both are there again', async () => {
  const notes = [];
  for (const words of ['Well done', 'Thank you']) {
    const note = await openNote(words);
    await note.send();
    await note.close();
    notes.push(note);
  }
  for (const note of notes) await note.answer(false);
  // Each opening takes the draft that was kept first and removes it, so the second opening gets
  // the next one and the third finds none.
  for (const words of ['Well done', 'Thank you', '']) {
    const again = await openNote();
    expect(again.sheet.text).toBe(words);
    await again.close();
  }
});

test('a draft that was being sent when the session ended is there for the same user', async () => {
  // Has the same place but nothing new in it, so it must neither keep an empty text nor remove the
  // other note's draft.
  const untouched = await openNote();
  const note = await openNote('Well done');
  await note.send();
  await endSession();
  await untouched.close();
  await note.close();
  await note.answer(false);
  await signIn('ana');
  expect((await openNote()).sheet.text).toBe('Well done');
});
