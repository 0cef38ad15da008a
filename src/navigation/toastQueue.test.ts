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
    toasts: 'only the latest response',
    added: 'approved rejected A approved',
    shown: 'approved rejected approved A',
  },
  { toasts: 'an error until it is read', added: 'a! rejected approved', shown: 'a! approved' },
  { toasts: 'a repeated response once', added: 'A copied copied', shown: 'A copied copied A' },
])('shows $toasts', ({ added, shown }) => {
  const queue = new ToastQueue();
  const messages: string[] = [];
  queue.subscribe(() => queue.value && messages.push(queue.value.message));
  for (const message of added.split(' ')) queue.add(toastOf(message));
  while (queue.value) queue.remove(queue.value);
  expect(messages.join(' ')).toBe(shown);
});
