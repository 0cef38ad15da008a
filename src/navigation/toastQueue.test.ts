import { expect, it } from 'vitest';
import { ToastQueue } from './toastQueue';

/** Messages with a capital letter report earlier actions, and "!" marks an error. */
const toastOf = (message: string) => ({
  kind: message.endsWith('!') ? ('error' as const) : ('toast' as const),
  message,
  canWait: /^[A-Z]/.test(message),
});

it.each([
  { toasts: 'late outcomes in order', added: 'A B C', shown: 'A B C' },
  { toasts: 'equal outcomes of two actions', added: 'A A', shown: 'A A' },
  { toasts: 'rejections that arrive together', added: 'a! b!', shown: 'a! b!' },
  {
    toasts: 'a response at once, then the outcome again',
    added: 'A B copied',
    shown: 'A copied A B',
  },
  {
    toasts: 'all responses before outcomes',
    added: 'saved A B copied',
    shown: 'saved copied A B',
  },
  { toasts: 'a repeated response once', added: 'A copied copied', shown: 'A copied copied A' },
])('shows $toasts', ({ added, shown }) => {
  const queue = new ToastQueue();
  const messages: string[] = [];
  queue.subscribe(() => queue.value && messages.push(queue.value.message));
  for (const message of added.split(' ')) queue.add(toastOf(message));
  while (queue.value) queue.remove(queue.value);
  expect(messages.join(' ')).toBe(shown);
});

it.each([
  { visible: 'saved', next: 'copied', isHurried: true },
  { visible: 'saved', next: 'A', isHurried: false },
  { visible: 'a!', next: 'copied', isHurried: false },
])('hurries $visible before $next: $isHurried', ({ visible, next, isHurried }) => {
  const queue = new ToastQueue();
  for (const message of [visible, next]) queue.add(toastOf(message));
  expect(queue.isHurried.value).toBe(isHurried);
  if (queue.value) queue.remove(queue.value);
  expect(queue.isHurried.value).toBe(false);
});
