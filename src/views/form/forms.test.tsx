// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { OutcomeUnknownException } from '#/core/failures/outcomeUnknownException';
import { RemoteException, RemoteExceptionKind } from '#/core/failures/remoteException';
import { resetServices } from '#/core/locator/services';
import { editSubmission } from '#/core/outbox/recordEdits';
import { releaseUnsentData } from '#/core/outbox/unsentData';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { useDraftForm } from './useDraftForm';
import { useEditForm } from './useEditForm';

// React expects this flag in environments that use act, and warns without it.
vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

interface Group {
  readonly name: string;
  readonly about: string;
  readonly topics: readonly string[];
}

const runners: Group = { name: 'Runners', about: 'We run', topics: ['Shoes'] };

/** The data of the backend, and the milliseconds that it needs to save. */
let savedGroups = runners;
let delay = 0;
let isRequestLost = false;
/**
 * Stands in for the backend: fetch reads savedGroups and save replaces it, so the tests can change
 * the record behind the form's back.
 */
const groupEdit = editSubmission<Group>({
  kind: 'group',
  name: ({ name }) => name,
  fetch: async () => savedGroups,
  save: async (_, editedGroup) => {
    await sleep(delay);
    // Read after the sleep, so the value at the end of the delay counts. A lost request throws
    // before it stores anything; a test that wants it to arrive late sets savedGroups itself.
    if (isRequestLost)
      throw new OutcomeUnknownException(new RemoteException(RemoteExceptionKind.timeout));
    savedGroups = editedGroup;
  },
  message: () => 'Saved',
});

const showMessage = vi.fn();
let form: ReturnType<typeof useEditForm<Group>>;
/**
 * Hands the form to the tests and renders its state as one line, such as "changed: Joggers; We
 * walk; Socks,Tea", where the prefix marks a dirty form and the comma separates topics.
 */
function GroupForm({ group }: { readonly group: Group }) {
  form = useEditForm(groupEdit, '7', group, { onSuccess: ({ message }) => showMessage(message) });
  const { isDirty } = form.formState;
  return `${isDirty ? 'changed: ' : ''}${Object.values(form.watch()).join('; ')}`;
}

let newForm: ReturnType<typeof useDraftForm<Group>>;
function NewGroupForm() {
  newForm = useDraftForm<Group>('a new group', { name: '', about: '', topics: [] });
  return `${newForm.formState.isDirty ? 'changed: ' : ''}${newForm.watch('name')}`;
}

let container: HTMLElement;
let page: ReturnType<typeof createRoot>;
const openPage = () => {
  container = document.createElement('div');
  page = createRoot(container);
};
/**
 * Keeps the stored preferences and resets the services around them. They must be read before the
 * reset. The old page isn't unmounted, because a real reload runs no React cleanup either.
 */
const reloadApp = () => {
  const storedPreferences = preferences();
  releaseUnsentData();
  resetServices();
  preferences.replace(storedPreferences);
  openPage();
};
/**
 * Unlike reloadApp, this runs the cleanup of the hooks, which is what discards a draft.
 */
const closePage = () => act(async () => page.unmount());
const renderGroup = (group: Group) => act(async () => page.render(<GroupForm group={group} />));
const changeFields = (changes: Partial<Group>) =>
  act(async () => {
    for (const [name, value] of Object.entries(changes)) {
      form.setValue(name as keyof Group, value, { shouldDirty: true });
    }
  });
/**
 * Runs inside act, so that state updates caused by the timers are rendered before the next check.
 */
const advanceTime = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

beforeEach(async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  resetServices();
  preferences.replace(memoryPreferences());
  await preferences().set('user_id', 'ana');
  savedGroups = runners;
  isRequestLost = false;
  openPage();
});

// The user's change to the topics is the addition of Tea, not the whole list. Replayed on the
// others' Socks it gives Socks and Tea, and on an empty list just Tea.
test('an edit form merges changes by others with those of the user, also after a reload', async () => {
  await renderGroup(runners);
  await changeFields({ about: 'We walk', topics: ['Shoes', 'Tea'] });
  await renderGroup({ ...runners, name: 'Joggers', topics: ['Socks'] });
  expect(container.textContent).toBe('changed: Joggers; We walk; Socks,Tea');

  reloadApp();
  await renderGroup({ name: 'Walkers', about: 'We jog', topics: [] });
  expect(container.textContent).toBe('changed: Walkers; We walk; Tea');
  // Once the fields equal the latest record, nothing is left to save and the form is no longer
  // dirty.
  await changeFields({ about: 'We jog', topics: [] });
  expect(container.textContent).toBe('Walkers; We jog; ');
});

test('an edit form shows pending edits, and the last saved edit wins', async () => {
  await renderGroup(runners);
  await changeFields({ name: 'Walkers', about: 'We walk' });
  delay = 9000;
  // Not awaited, because this save can't finish before the fake clock has moved on by 9000 ms.
  await act(async () => void form.save());
  await closePage();

  openPage();
  await renderGroup(runners);
  expect(container.textContent).toBe('changed: Walkers; We walk; Shoes');
  // The values still differ from the record, but they are already submitted, so closing the page
  // would lose nothing.
  expect(form.isUnsaved).toBe(false);
  await changeFields({ about: 'We swim' });
  expect(form.isUnsaved).toBe(true);
  delay = 0;
  await act(async () => void form.save());
  await advanceTime(1000);
  // The second edit has no delay of its own, yet it has to wait for the first, which still needs
  // most of its 9000 ms. Otherwise the older edit would overwrite "We swim".
  expect(showMessage).not.toHaveBeenCalled();
  await advanceTime(9000);
  expect(showMessage.mock.calls).toEqual([['Saved']]);
  expect(savedGroups).toEqual({ name: 'Walkers', about: 'We swim', topics: ['Shoes'] });

  await closePage();
  openPage();
  await renderGroup(savedGroups);
  expect(container.textContent).toBe('Walkers; We swim; Shoes');
});

// The name ends up as it was in the original record, so a comparison with that record alone would
// leave it out of the second save. The late first request would then win with "Walkers".
test('an edit form saves a value that was taken back after a lost request', async () => {
  await renderGroup(runners);
  await changeFields({ name: 'Walkers' });
  isRequestLost = true;
  await act(async () => void form.save());
  await advanceTime(100);
  // The first request arrives late.
  savedGroups = { ...runners, name: 'Walkers' };
  isRequestLost = false;
  await changeFields({ name: 'Runners', about: 'We swim' });
  await act(async () => void form.save());
  await advanceTime(100);
  expect(savedGroups).toEqual({ ...runners, about: 'We swim' });
});

test('an edit form labels unsaved changes, which never come back once they are discarded', async () => {
  await renderGroup(runners);
  await changeFields({ about: 'Half a sent' });
  // The user has just typed these changes, so they need no label. It appears after the reload,
  // when the form opens with them.
  expect(form.showsDraft).toBe(false);
  reloadApp();
  await renderGroup({ ...runners, about: 'We jog' });
  expect(container.textContent).toBe('changed: Runners; Half a sent; Shoes');
  expect(form.showsDraft).toBe(true);

  isRequestLost = true;
  await act(async () => void form.save());
  await advanceTime(100);
  // After the failure the edit no longer counts as submitted, so leaving would lose it again.
  expect(form.isUnsaved).toBe(true);
  await closePage();
  openPage();
  await renderGroup({ ...runners, about: 'We jog' });
  // Closing the page has dropped the draft, whereas the reload above kept it.
  expect(container.textContent).toBe('Runners; We jog; Shoes');
  expect(form.showsDraft).toBe(false);
});

test('a draft form restores its values after a reload', async () => {
  const openForm = () => act(async () => page.render(<NewGroupForm />));
  await openForm();
  await act(async () => newForm.setValue('name', 'Owls', { shouldDirty: true }));
  const { id } = newForm.draft;
  reloadApp();
  await openForm();
  // Restored values are compared with the empty form, so they count as changes by the user.
  expect(container.textContent).toBe('changed: Owls');
  // Submissions refer to the draft by its id.
  expect(newForm.draft.id).toBe(id);
  // With the draft deleted, the reopened form starts from its empty values and isn't dirty.
  await act(async () => newForm.draft.delete());
  await closePage();
  openPage();
  await openForm();
  expect(container.textContent).toBe('');
});
