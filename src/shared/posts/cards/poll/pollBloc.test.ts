import { expect, test } from 'vitest';
import { lost as lostOnTheWay, MemoryBackend, reply } from '#/core/network/memoryBackend';
import { preferences } from '#/core/preferences/preferences';
import { knownPolls } from './knownPolls';
import { PollBloc, PollPostAnswer, PollPostInitiated, PollPostUpdateOption } from './pollBloc';

const options = [{ option: 'Tea', option_id: 'tea' }];
const open = { question: 'Tea?', is_poll_answered: 0, options };
const answered = { ...open, is_poll_answered: 1, answer: ['tea'] };

const load = new PollPostInitiated({ pollId: 'tea-poll' });
const pick = new PollPostUpdateOption({ optionId: 'tea' });
const vote = new PollPostAnswer({ pollId: 'tea-poll', postId: 'post' });
const poll = () => knownPolls().value.get('tea-poll');

const got = reply({ data: { getPoll: { poll_details: open } } });
const lost = reply({ data: {} }, { status: 500 });

test('a vote shows on every card of the poll, and only the one who picked forgets the pick', async () => {
  const backend = new MemoryBackend({
    getPoll: got,
    answerPoll: reply({ data: { answerPoll: { poll_details: answered } } }),
  });
  const [inFeed, onPage] = [new PollBloc(), new PollBloc()];
  for (const event of [load, pick]) await inFeed.add(event);
  for (const event of [pick, vote]) await onPage.add(event);

  expect(backend.bodies.at(-1)).toEqual({
    tag: 'feed_mobile',
    query: 'feed_mobile.mutation.answerPoll',
    variables: { poll_id: 'tea-poll', post_id: 'post', answers: ['tea'] },
  });
  expect(poll()).toMatchObject({ isPollAnswered: 1, answer: ['tea'] });
  expect([inFeed.state.optionId, onPage.state.optionId]).toEqual(['tea', '']);
});

const gone = reply({ data: { getPoll: { success: 1, poll_details: null } } });

test.each([
  ['did not load', lost],
  ['was not in the answer', gone],
])('a poll that %s can be asked for again', async (_, first) => {
  new MemoryBackend({ getPoll: [first, got] });
  const bloc = new PollBloc();
  await bloc.add(load);
  expect([poll(), bloc.state.loadFailure]).toEqual([undefined, expect.any(Error)]);
  await bloc.add(load);
  expect([poll()?.question, bloc.state.loadFailure]).toEqual(['Tea?', undefined]);
});

test('an answer from before the vote that comes after it takes nothing back', async () => {
  const bloc = new PollBloc();
  new MemoryBackend({
    getPoll: async () => {
      for (const event of [pick, vote]) await bloc.add(event);
      return got;
    },
    answerPoll: reply({ data: { answerPoll: { poll_details: answered } } }),
  });
  await bloc.add(load);
  expect(poll()?.isPollAnswered).toBe(1);
});

test('a vote whose answer got lost is looked for before another one goes out', async () => {
  const backend = new MemoryBackend({
    getPoll: reply({ data: { getPoll: { poll_details: answered } } }),
    answerPoll: lostOnTheWay('connectionLost'),
  });
  await preferences().set('user_id', '1');
  const bloc = new PollBloc();
  for (const event of [pick, vote, vote]) await bloc.add(event);
  expect(poll()).toMatchObject({ isPollAnswered: 1 });
  expect(backend.requests).toHaveLength(2);
});

test('an answer without the poll wipes nothing away; signing out does', async () => {
  new MemoryBackend({ getPoll: got, answerPoll: reply({ data: { answerPoll: {} } }) });
  const bloc = new PollBloc();
  await preferences().set('user_id', '1');
  for (const event of [load, pick, vote]) await bloc.add(event);
  expect(poll()).toMatchObject({ question: 'Tea?' });
  await preferences().clearSession();
  expect(poll()).toBeUndefined();
});
