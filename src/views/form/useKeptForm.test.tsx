// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { session } from '#/core/session/session';
import { useKeptForm } from './useKeptForm';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

interface Group {
  name: string;
  about: string;
  topics: readonly string[];
}

let form: ReturnType<typeof useKeptForm<Group>>;
function GroupForm({ known }: { readonly known: Group }) {
  form = useKeptForm('group 7', known);
  const { isDirty } = form.formState;
  return `${isDirty ? 'changed: ' : ''}${Object.values(form.watch()).join('; ')}`;
}

const root = createRoot(document.body);
const show = (known?: Group) => act(() => root.render(known && <GroupForm known={known} />));
afterEach(() => show());

test('a form takes over what others change, and keeps what its user does, also from session to session', async () => {
  preferences.replace(memoryPreferences());
  await preferences().set('isLoggedIn', true);
  const group = { name: 'Runners', about: 'We run', topics: ['Shoes'] };
  show(group);
  act(() => form.setValue('about', 'We walk', { shouldDirty: true }));
  act(() => form.setValue('topics', ['Shoes', 'Tea'], { shouldDirty: true }));
  show({ ...group, name: 'Joggers', topics: ['Socks'] });
  expect(document.body.textContent).toBe('changed: Joggers; We walk; Socks,Tea');

  const refusal = { errorId: '', reply: {}, requestHeaders: {}, replyHeaders: {} };
  await session().expire({ ...refusal, cookie: session().cookie });
  show();
  show({ name: 'Walkers', about: 'We jog', topics: [] });
  expect(document.body.textContent).toBe('changed: Walkers; We walk; Tea');
  act(() => form.setValue('about', 'We jog', { shouldDirty: true }));
  act(() => form.setValue('topics', [], { shouldDirty: true }));
  expect(document.body.textContent).toBe('Walkers; We jog; ');
});
