/*
 * Takes edits of a profile from the form to a simulated backend and checks which values survive
 * lost requests, reloads and changes by others. `saved` is the backend's record, and `request`
 * decides whether a save reaches it and whether the response returns; tests change both between
 * steps. A form opens a draft, a press adds a version to it, and `save` then replays the changes
 * on the fetched record or verifies an earlier request. Since all steps share these variables and
 * the services, they are reset before each test.
 */
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { resetServices } from '#/core/locator/services';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { backgroundOutcome } from './backgroundOutcome';
import { EditDraft } from './draft';
import { EditPress } from './editPress';
import { orphanedPresses } from './orphanedPresses';
import { editSubmission } from './recordEdits';
import { drafts, outbox, releaseUnsentData } from './unsentData';

interface Profile {
  readonly bio: string;
  readonly hobby: string;
  readonly photo: string;
}

const empty: Profile = { bio: '', hobby: '', photo: '' };

let saved: Profile;
let request: 'arrives' | 'response lost' | 'request lost';

const profileEdit = editSubmission<Profile>({
  kind: 'profile',
  name: () => 'Profile',
  fetch: async () => saved,
  async save(_, profile) {
    // Both failures throw the same error, so a press can only tell them apart by fetching the
    // record: after a lost response it has the new values, after a lost request the old ones.
    if (request !== 'request lost') saved = profile;
    if (request !== 'arrives')
      throw new OutcomeUnknownException(new RemoteException(RemoteExceptionKind.timeout));
  },
  message: () => 'Saved',
  fileFields: ['photo'],
});

beforeEach(async () => {
  // Fake timers also control `Date.now()`, which decides whether a request is still running and
  // whether an edit is recent enough to be resumed.
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  saved = empty;
  request = 'arrives';
  resetServices();
  preferences.replace(memoryPreferences());
  await preferences().set('user_id', 'ana');
});

function openForm() {
  const edit = { kind: 'profile', id: 'own', versions: [saved] };
  const draft = new EditDraft(drafts(), edit);
  draft.open();
  return draft;
}

/** Presses "Save" in a form that shows this profile. */
function press(profile: Profile, draft = openForm()) {
  const newPress = new EditPress(drafts(), outbox(), profileEdit);
  newPress.submit(draft, profile);
  return newPress;
}

function reload(): void {
  const storedPreferences = preferences();
  releaseUnsentData();
  resetServices();
  preferences.replace(storedPreferences);
}

/** Lets the next request arrive after a delay. Its page closes before the response. */
function closePageWhileSaving(delay: number): void {
  const { save } = profileEdit;
  vi.spyOn(profileEdit, 'save').mockImplementationOnce(async (...args) => {
    await sleep(delay);
    await save(...args);
    // The promise never settles, so the press can neither complete the edit nor record a failure.
    // The draft keeps its `sent` entry, as after a page that closed too early.
    await new Promise(() => {});
  });
}

it('verifies an edit after a lost response, without asking the user', async () => {
  request = 'response lost';
  expect(await press({ ...empty, bio: 'mine' }).save()).toEqual({ message: 'Saved' });
});

it('saves a value that the user has put back after a lost request', async () => {
  request = 'request lost';
  const form = openForm();
  const lostPress = press({ ...empty, bio: 'mine' }, form);
  await expect(lostPress.save()).rejects.toThrow(OutcomeUnknownException);
  lostPress.close();
  // The lost request seems to have arrived late. The versions are now '', 'mine' and '' again: the
  // first and last are equal, yet the bio must be reset, while the hobby that the form never
  // showed stays.
  saved = { ...empty, bio: 'mine', hobby: 'theirs' };
  request = 'arrives';
  await press(empty, form).save();
  expect(saved).toEqual({ ...empty, hobby: 'theirs' });
});

it('forgets an edit when the user discards its form', async () => {
  request = 'request lost';
  const form = openForm();
  const lostPress = press({ ...empty, bio: 'mine' }, form);
  await expect(lostPress.save()).rejects.toThrow(OutcomeUnknownException);
  // The press must end before the form closes. Otherwise the edit would still count as submitted,
  // and closing the form would keep its versions for the next one.
  lostPress.close();
  form.close();
  saved = { ...empty, bio: 'theirs' };
  request = 'arrives';
  const newForm = openForm();
  expect(newForm.edit.versions).toEqual([saved]);
  await press({ ...saved, hobby: 'mine' }, newForm).save();
  expect(saved).toEqual({ ...empty, bio: 'theirs', hobby: 'mine' });
});

it('reports a lost photo, although the backend has one that the form has never shown', async () => {
  const form = openForm();
  // The photo changes after the form has opened, so finding some photo in the backend doesn't
  // prove that this one arrived. The record stored as `sent.replaced` already contains the other
  // photo.
  saved = { ...empty, photo: 'https://media.example/theirs' };
  request = 'request lost';
  const lostPress = press({ ...empty, photo: 'blob:mine' }, form);
  await expect(lostPress.save()).rejects.toThrow(OutcomeUnknownException);
});

it.each<[name: string, othersEdit: Partial<Profile>, expectedProfile: Partial<Profile>]>([
  ['nothing', {}, { bio: 'mine', hobby: '' }],
  ['another field', { hobby: 'theirs' }, { bio: 'mine', hobby: 'theirs' }],
  ['only spaces', { bio: ' mine' }, { bio: 'mine', hobby: '' }],
  ['the same field', { bio: 'theirs' }, { bio: 'theirs', hobby: '' }],
])(
  '"Try Again" keeps what others have changed since: %s',
  async (_, othersEdit, expectedProfile) => {
    request = 'request lost';
    const lostPress = press({ ...empty, bio: 'mine' });
    await expect(lostPress.save()).rejects.toThrow(OutcomeUnknownException);
    saved = { ...saved, ...othersEdit };
    request = 'arrives';
    // The second `save` of a press is a repetition, which checks for conflicts before it writes.
    // The rejection is ignored because the record shows the result: 'theirs' must remain if both
    // changed the bio.
    await lostPress.save().catch(() => {});
    expect(saved).toMatchObject(expectedProfile);
  },
);

// An edit is resumed for ten minutes after its press, so the rows use 1 and 11 minutes to fall on
// either side of this limit.
it.each<[name: string, isSent: boolean, minutes: number, expectedBio: string]>([
  ['saves an edit that was never sent', false, 1, 'mine'],
  ['leaves an older edit in its form', false, 11, ''],
  ['keeps the old value that a colleague has restored', true, 1, ''],
])('after a restart, the app %s', async (_, isSent, minutes, expectedBio) => {
  const firstPress = press({ ...empty, bio: 'mine' });
  if (isSent) {
    closePageWhileSaving(0);
    void firstPress.save();
    await vi.advanceTimersByTimeAsync(100);
    expect(saved.bio).toBe('mine');
  }
  reload();
  // For a sent edit, this is the colleague who restores the old value. The app then only verifies
  // the request and doesn't send 'mine' again. For the other rows nothing changes, as nothing was
  // saved.
  saved = empty;
  await vi.advanceTimersByTimeAsync(minutes * 60_000);
  for (const { run } of orphanedPresses([profileEdit])) await run().catch(() => {});
  expect(saved.bio).toBe(expectedBio);
  expect(backgroundOutcome().value?.message).toBe(expectedBio ? 'Saved' : undefined);
});

// The first request arrives after 9 seconds, but the reload and the second press happen after 1.
// If the second were saved at once, the first would overwrite it with 'I bild kites'. Instead it
// waits until the first is verified; the draft then keeps its last two versions, and the
// correction is saved.
it('after a reload, a new press waits for the request that is still running', async () => {
  closePageWhileSaving(9000);
  void press({ ...empty, bio: 'I bild kites' }).save();
  await vi.advanceTimersByTimeAsync(1000);
  reload();
  void press({ ...empty, bio: 'I build kites' }).save();
  await vi.advanceTimersByTimeAsync(30_000);
  expect(saved.bio).toBe('I build kites');
});
