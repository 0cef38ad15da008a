// @vitest-environment happy-dom
import { act } from 'react';
import { expect, test, vi } from 'vitest';
import {
  jsonReply,
  failWith as lostOnTheWay,
  MemoryBackend,
  type MockReplies,
} from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { appNavigator } from '#/navigation/appNavigator';
import { renderHookOnPage } from '#/navigation/testing/renderHookOnPage';
import { pollCache } from './pollCache';
import { usePoll } from './usePoll';

const options = [{ option: 'Tea', option_id: 'tea' }];
const openPoll = { question: 'Tea?', is_poll_answered: 0, options };
const answeredPoll = { ...openPoll, is_poll_answered: 1, answer: ['tea'] };

const poll = () => pollCache().value.get('tea-poll');
const pollReply = jsonReply({ data: { getPoll: { poll_details: openPoll } } });
const failedReply = jsonReply({ data: {} }, { status: 500 });
const voteReply = jsonReply({ data: { answerPoll: { poll_details: answeredPoll } } });

async function createBackend(replies: MockReplies): Promise<MemoryBackend> {
  const backend = new MemoryBackend(replies);
  await preferences().set('user_id', '1');
  return backend;
}

async function openCard() {
  const card = await renderHookOnPage(() => usePoll({ pollId: 'tea-poll', postId: 'post' }));
  return {
    card,
    pick: () => act(async () => card.current.pick('tea')),
    vote: () => act(() => card.current.vote()),
  };
}

/** Votes, and closes the error message. */
async function voteAndDismissError(vote: () => Promise<void>): Promise<void> {
  const end = vote();
  await vi.waitFor(() => expect(appNavigator().popups.top).toBeDefined());
  appNavigator().popups.top?.close();
  await end;
}

test('shows a vote on all cards of a poll, but clears only the selection that was sent', async () => {
  const backend = await createBackend({ getPoll: pollReply, answerPoll: voteReply });
  const [inFeed, onItsPage] = [await openCard(), await openCard()];
  for (const { pick } of [inFeed, onItsPage]) await pick();
  await onItsPage.vote();

  expect(backend.sentBodies.at(-1)).toEqual({
    tag: 'feed_mobile',
    query: 'feed_mobile.mutation.answerPoll',
    variables: { poll_id: 'tea-poll', post_id: 'post', answers: ['tea'] },
  });
  expect(poll()).toMatchObject({ isPollAnswered: 1, answer: ['tea'] });
  expect([inFeed.card.current.pickedId, onItsPage.card.current.pickedId]).toEqual(['tea', '']);
});

const emptyReply = jsonReply({ data: { getPoll: { success: 1, poll_details: null } } });

test.each([
  ['failed to load', failedReply],
  ['was missing in the response', emptyReply],
])('can reload a poll that %s', async (_, first) => {
  await createBackend({ getPoll: [first, pollReply] });
  const { card } = await openCard();
  await vi.waitFor(() => expect(card.current.loadFailure).toEqual(expect.any(Error)));
  expect(poll()).toBeUndefined();
  await act(() => card.current.reload());
  expect([card.current.poll?.question, card.current.loadFailure]).toEqual(['Tea?', undefined]);
});

test('ignores a response that was sent before the vote but arrives after it', async () => {
  let sendLateReply = () => {};
  const lateReply = new Promise<typeof pollReply>((resolve) => {
    sendLateReply = () => resolve(pollReply);
  });
  await createBackend({ getPoll: () => lateReply, answerPoll: voteReply });
  const { pick, vote } = await openCard();
  await pick();
  await vote();
  await act(async () => sendLateReply());
  expect(poll()?.isPollAnswered).toBe(1);
});

test('verifies a vote with a lost response before sending it again', async () => {
  const backend = await createBackend({
    getPoll: [pollReply, jsonReply({ data: { getPoll: { poll_details: answeredPoll } } })],
    answerPoll: lostOnTheWay('connectionLost'),
  });
  const { pick, vote } = await openCard();
  await pick();
  await voteAndDismissError(vote);
  await vote();
  expect(poll()).toMatchObject({ isPollAnswered: 1 });
  expect(backend.requests).toHaveLength(3);
});

test('keeps the poll after an empty response', async () => {
  await createBackend({ getPoll: pollReply, answerPoll: jsonReply({ data: { answerPoll: {} } }) });
  const { pick, vote } = await openCard();
  await pick();
  await voteAndDismissError(vote);
  expect(poll()).toMatchObject({ question: 'Tea?' });
});
