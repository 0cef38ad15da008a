// @vitest-environment happy-dom
import { act, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { MAX_POST_LENGTH } from '#/core/format/truncate';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { MentionText } from '#/core/rich-text/mentionText';
import { appNavigator } from '#/navigation/appNavigator';
import { warnAtMaxLength } from '#/navigation/warnAtMaxLength';
import { MentionTextField } from './MentionTextField';

const colleague = (name: string, user_id: string) => ({ name, user_id, email: '', avatar: '' });
const colleagues = [
  colleague('@Group', ''),
  colleague('Ann Lee', '1'),
  colleague('José Ann', '2'),
  colleague('Łucja Sørensen', '3'),
];
const badges = [{ badge_id: 3, hashtag: 'OwnIt' }, { badge_id: 4 }];

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);
const root = createRoot(document.body);
const field = () => document.querySelector('textarea') as HTMLTextAreaElement;
const options = () =>
  Array.from(document.querySelectorAll('[role=option]'), ({ lastChild, textContent }) =>
    lastChild instanceof HTMLElement ? lastChild.textContent : textContent,
  );
let sentTexts: string[];
let backend: MemoryBackend;

function Comment() {
  const [value, setValue] = useState(new MentionText());
  const send = () => sentTexts.push(value.text);
  return (
    <MentionTextField value={value} onChange={setValue} groupId="77" hint="Say it" onSend={send} />
  );
}

beforeEach(async () => {
  sentTexts = [];
  backend = new MemoryBackend({
    employees_query: jsonReply({ data: { fetchEmployees: colleagues } }),
    fetch_badges_query: jsonReply({ data: { getBadges: badges } }),
  });
  await act(async () => root.render(<Comment />));
});
afterEach(async () => {
  await act(async () => root.render(null));
  vi.restoreAllMocks();
});

const setText = Object.getOwnPropertyDescriptor(HTMLTextAreaElement.prototype, 'value')?.set;

async function type(text: string): Promise<void> {
  await act(async () => {
    setText?.call(field(), field().value + text);
    field().setSelectionRange(field().value.length, field().value.length);
    field().dispatchEvent(new Event('input', { bubbles: true }));
  });
}

const pressKey = (key: string, details: KeyboardEventInit = {}) =>
  act(async () =>
    field().dispatchEvent(new KeyboardEvent('keydown', { key, bubbles: true, ...details })),
  );

test('selects a suggestion with Enter, and sends the text if there is none', async () => {
  await type('Well done @jose');
  expect(options()).toEqual(['José Ann']);
  await pressKey('Enter', { isComposing: true });
  await pressKey('Enter');
  expect(field().value).toBe('Well done @José Ann ');
  await pressKey('Enter', { isComposing: true });
  // In Safari, the composition has already ended when this event is fired.
  await pressKey('Enter', { keyCode: 229 });
  await pressKey('Enter', { shiftKey: true });
  expect(sentTexts).toEqual([]);
  await pressKey('Enter');
  expect(sentTexts).toEqual(['Well done @José Ann ']);
});

test.each([
  ['@', ['@Group', 'Ann Lee', 'José Ann', 'Łucja Sørensen']],
  ['@soren', ['Łucja Sørensen']],
  ['@lucja', ['Łucja Sørensen']],
  ['@ann', ['Ann Lee', 'José Ann']],
  ['谢谢@ann', ['Ann Lee', 'José Ann']],
  ['(#own', ['#ownit']],
  ['mail ann@ann', []],
  ['@ann ', []],
])('typing "%s" suggests %j', async (text, expected) => {
  await type(text);
  expect(options()).toEqual(expected);
});

test('doesn’t suggest the whole group twice, and searches only its members', async () => {
  await type('@Gr');
  await pressKey('Enter');
  await type('@');
  expect(options()).toEqual(['Ann Lee', 'José Ann', 'Łucja Sørensen']);
  expect(backend.sentBodies).toMatchObject([
    { variables: { search_term: 'gr', group_id: '77' } },
    { variables: { search_term: '', group_id: '77' } },
  ]);
});

test.each([
  [3000, false],
  [6000, true],
])(
  'inserts %i lines from a keyboard, and warns once if they are cut off: %s',
  async (count, isCutOff) => {
    warnAtMaxLength();
    const insert = (data: string) =>
      act(async () =>
        field().dispatchEvent(
          new InputEvent('beforeinput', { bubbles: true, inputType: 'insertText', data }),
        ),
      );
    await insert('a\n'.repeat(count));
    expect(field().value).toHaveLength(Math.min(2 * count, MAX_POST_LENGTH));
    const toast = appNavigator().toast.value;
    expect(toast !== undefined).toBe(isCutOff);
    await insert('a');
    expect(appNavigator().toast.value).toBe(toast);
  },
);
