// @vitest-environment happy-dom
import { act, StrictMode, useEffect } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { resetServices } from '#/core/locator/services';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { deleteUnsentData, drafts, releaseUnsentData } from './unsentData';
import { useDraftState } from './useDraft';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

async function signIn(user: string) {
  await preferences().set('user_id', user);
  drafts().deleteOtherUsersDrafts();
}

beforeEach(() => {
  resetServices();
  preferences.replace(memoryPreferences());
  return signIn('ana');
});

interface Sheet {
  text: string;
  write: (text: string) => void;
  send: (work: Promise<unknown>) => void;
}

function NoteSheet({ sheet }: { readonly sheet: Sheet }) {
  const [text, write, draft] = useDraftState('a note', '');
  useEffect(() => void Object.assign(sheet, { text, write, send: draft.send.bind(draft) }));
  return null;
}

/** Where a note is written. `answer` says whether the backend takes it. */
async function openNote(written = '') {
  const sheet = {} as Sheet;
  let settle = (_isTaken: boolean) => {};
  const answered = new Promise<void>((resolve, reject) => {
    settle = (isTaken) => (isTaken ? resolve() : reject(new Error('No')));
  });
  const root = createRoot(document.createElement('div'));
  await act(async () =>
    root.render(
      <StrictMode>
        <NoteSheet sheet={sheet} />
      </StrictMode>,
    ),
  );
  if (written) await act(async () => sheet.write(written));
  return {
    sheet,
    send: () => act(async () => void sheet.send(answered)),
    answer: (isTaken: boolean) => act(async () => settle(isTaken)),
    close: () => act(async () => root.unmount()),
  };
}

type Note = Awaited<ReturnType<typeof openNote>>;

/** Whoever puts one away finds the next. */
async function expectNotes(...notes: readonly string[]) {
  for (const text of [...notes, '']) {
    const again = await openNote();
    expect(again.sheet.text).toBe(text);
    await again.close();
  }
}

const endSession = async () => {
  await preferences().set('isLoggedIn', true);
  const nothing = { errorId: '', reply: {}, requestHeaders: {}, replyHeaders: {} };
  await session().expire({ ...nothing, cookie: session().cookie });
};

/** The page is gone without a chance to close anything; its settings stay. */
const reload = () => {
  const stored = preferences();
  releaseUnsentData();
  resetServices();
  preferences.replace(stored);
};

test.each<[what: string, whatHappens: (note: Note) => unknown, exists: boolean]>([
  ['is put away', (note) => note.close(), false],
  ['is open when the page is loaded again', reload, true],
  [
    'is open when the session ends',
    async (note) => {
      await endSession();
      await note.close();
      await signIn('ana');
    },
    true,
  ],
  [
    'is open when the session ends, before another user signs in',
    async (note) => {
      await endSession();
      await note.close();
      await signIn('ben');
      await signIn('ana');
    },
    false,
  ],
  [
    'is open when its writer signs out',
    async (note) => {
      deleteUnsentData();
      await preferences().clearSession();
      await note.close();
      await signIn('ana');
    },
    false,
  ],
])('a draft that %s', async (_, whatHappens, exists) => {
  await whatHappens(await openNote('Well done'));
  await expectNotes(...(exists ? ['Well done'] : []));
});

test.each<[what: string, whatHappens: (note: Note) => unknown, exists: boolean]>([
  ['is refused', (note) => note.answer(false), true],
  ['arrives', (note) => note.answer(true), false],
  [
    'is refused after another user has signed in',
    async (note) => {
      await signIn('ben');
      await note.answer(false);
      await signIn('ana');
    },
    false,
  ],
  [
    'is refused after the session has ended',
    async (note) => {
      await endSession();
      await note.answer(false);
      await signIn('ana');
    },
    true,
  ],
  [
    'is refused after another one was put away',
    async (note) => {
      await (await openNote('Never mind')).close();
      await note.answer(false);
    },
    true,
  ],
])('a draft that was sent and left, and %s', async (_, whatHappens, exists) => {
  const note = await openNote('Well done');
  await note.send();
  await note.close();
  await whatHappens(note);
  await expectNotes(...(exists ? ['Well done'] : []));
});

test.each([
  ['while its page still moves away', 300, ['Well done']],
  ['and put away by somebody who has read that', 5000, []],
])('a draft that is refused %s', async (_, wait, remaining) => {
  vi.useFakeTimers({ toFake: ['Date'] });
  onTestFinished(() => void vi.useRealTimers());
  const note = await openNote('Well done');
  await note.send();
  await note.answer(false);
  vi.advanceTimersByTime(wait);
  await note.close();
  await expectNotes(...remaining);
});

test('of two drafts that are refused after their writer has left, both are there again', async () => {
  const notes = [await openNote('Well done'), await openNote('Thank you')];
  for (const note of notes) {
    await note.send();
    await note.close();
  }
  for (const note of notes) await note.answer(false);
  await expectNotes('Well done', 'Thank you');
});

test('a draft that is open elsewhere stays there', async () => {
  const note = await openNote('Well done');
  await expectNotes();
  expect(note.sheet.text).toBe('Well done');
  await note.send();
  await endSession();
  await note.close();
  await note.answer(false);
  await signIn('ana');
  await expectNotes('Well done');
});
