// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { resetServices } from '#/core/locator/services';
import { editSubmission } from '#/core/outbox/recordEdits';
import { releaseUnsentData } from '#/core/outbox/unsentData';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { sleep } from '#/core/sleep';
import { useDraftForm } from './useDraftForm';
import { useEditForm } from './useEditForm';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

interface Group {
  readonly name: string;
  readonly about: string;
  readonly topics: readonly string[];
}

const runners: Group = { name: 'Runners', about: 'We run', topics: ['Shoes'] };

/** The data of the backend, and the milliseconds that it needs to save. */
let saved = runners;
let delay = 0;
const groupEdit = editSubmission<Group>({
  kind: 'group',
  name: ({ name }) => name,
  fetch: async () => saved,
  save: async (_, next) => {
    await sleep(delay);
    saved = next;
  },
  message: () => 'Saved',
});

const told = vi.fn();
let form: ReturnType<typeof useEditForm<Group>>;
function GroupForm({ known }: { readonly known: Group }) {
  form = useEditForm(groupEdit, '7', known, { onSuccess: ({ message }) => told(message) });
  const { isDirty } = form.formState;
  return `${isDirty ? 'changed: ' : ''}${Object.values(form.watch()).join('; ')}`;
}

let blank: ReturnType<typeof useDraftForm<Group>>;
function NewGroupForm() {
  blank = useDraftForm<Group>('a new group', { name: '', about: '', topics: [] });
  return `${blank.formState.isDirty ? 'changed: ' : ''}${blank.watch('name')}`;
}

/** The container of the current page. */
let screen: HTMLElement;
let page: ReturnType<typeof createRoot>;
const openPage = () => {
  screen = document.createElement('div');
  page = createRoot(screen);
};
const loadAgain = () => {
  const stored = preferences();
  releaseUnsentData();
  resetServices();
  preferences.replace(stored);
  openPage();
};
const closePage = () => act(async () => page.unmount());
const show = (known: Group) => act(async () => page.render(<GroupForm known={known} />));
const write = (changes: Partial<Group>) =>
  act(async () => {
    for (const [name, value] of Object.entries(changes)) {
      form.setValue(name as keyof Group, value, { shouldDirty: true });
    }
  });
const pass = (time: number) => act(() => vi.advanceTimersByTimeAsync(time));

beforeEach(async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  resetServices();
  preferences.replace(memoryPreferences());
  await preferences().set('user_id', 'ana');
  saved = runners;
  openPage();
});

test('a form takes over what others change, and keeps what its user does, also when it is loaded again', async () => {
  await show(runners);
  await write({ about: 'We walk', topics: ['Shoes', 'Tea'] });
  await show({ ...runners, name: 'Joggers', topics: ['Socks'] });
  expect(screen.textContent).toBe('changed: Joggers; We walk; Socks,Tea');

  loadAgain();
  await show({ name: 'Walkers', about: 'We jog', topics: [] });
  expect(screen.textContent).toBe('changed: Walkers; We walk; Tea');
  await write({ about: 'We jog', topics: [] });
  expect(screen.textContent).toBe('Walkers; We jog; ');
});

test('a form shows what is still on its way, and what is saved last stays', async () => {
  await show(runners);
  await write({ name: 'Walkers', about: 'We walk' });
  delay = 9000;
  await act(async () => void form.save());
  await closePage();

  openPage();
  await show(runners);
  expect(screen.textContent).toBe('changed: Walkers; We walk; Shoes');
  expect(form.isUnsaved).toBe(false);
  await write({ about: 'We swim' });
  expect(form.isUnsaved).toBe(true);
  delay = 0;
  await act(async () => void form.save());
  await pass(1000);
  expect(told).not.toHaveBeenCalled();
  await pass(9000);
  expect(told.mock.calls).toEqual([['Saved']]);
  expect(saved).toEqual({ name: 'Walkers', about: 'We swim', topics: ['Shoes'] });

  await closePage();
  openPage();
  await show(saved);
  expect(screen.textContent).toBe('Walkers; We swim; Shoes');
});

test('a form for something new is as it was when its page is loaded again', async () => {
  const open = () => act(async () => page.render(<NewGroupForm />));
  await open();
  await act(async () => blank.setValue('name', 'Owls', { shouldDirty: true }));
  const { id } = blank.draft;
  loadAgain();
  await open();
  expect(screen.textContent).toBe('changed: Owls');
  // Submissions refer to the draft by its id.
  expect(blank.draft.id).toBe(id);
  await act(async () => void blank.draft.send(Promise.resolve()));
  await closePage();
  openPage();
  await open();
  expect(screen.textContent).toBe('');
});
