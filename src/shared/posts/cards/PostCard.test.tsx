// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { memoryPreferences } from '#/core/preferences/appPreferences';
import { preferences } from '#/core/preferences/preferences';
import { FeedPostVariant } from '#/models/enumerations';
import {
  LeaderboardUsersDetailsEntity,
  LeaderboardUsersInfoDetailsEntity,
  PostDetailsEntity,
  SenderInfo,
  TagsInfo,
} from '#/models/feed/records';
import type { PostCardCallbacks } from './callbacks';
import { PostCard } from './PostCard';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

const root = createRoot(document.body);
const callbacks = {
  onClapToggle: vi.fn(),
  onOpenDetails: vi.fn(),
  onOpenOptions: vi.fn(),
  onOpenGroup: vi.fn(),
} satisfies PostCardCallbacks;

beforeEach(() => {
  preferences.replace(memoryPreferences());
  vi.clearAllMocks();
});
afterEach(() => act(() => root.render(null)));

type Draft = ConstructorParameters<typeof PostDetailsEntity>[0];

function renderCard(draft: Draft, cardCallbacks: PostCardCallbacks = callbacks): PostDetailsEntity {
  const post = new PostDetailsEntity({ postType: 'post', clapCount: 3, ...draft });
  const card = <PostCard post={post} variant={FeedPostVariant.list} callbacks={cardCallbacks} />;
  act(() => root.render(card));
  return post;
}

/** Returns the visible texts, except for the claps and comments that every card has. */
function getVisibleTexts(): string[] {
  const parts: string[] = [];
  const texts = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
  while (texts.nextNode()) parts.push(texts.currentNode.textContent?.trim() ?? '');
  return parts.filter((part) => part && part !== '3' && part !== 'Comment');
}

const ann = new TagsInfo({
  name: 'Ann Maria King',
  employeeFirstName: 'Ann Maria',
  userId: 'MQ==',
});
const ben = new TagsInfo({ name: 'Ben Li', userId: '2' });
const maya = new SenderInfo({ name: 'Maya Lindqvist' });
const winner = new LeaderboardUsersInfoDetailsEntity({ employeeFirstName: 'Ann', userId: '1' });
const leaderboardUsers = new LeaderboardUsersDetailsEntity({ data: [winner] });
const payload = (...data: object[]) => JSON.stringify({ data });
const years = payload(
  { user_id: 'MQ==', completed_year: 1, event_date: '2025-03-05T00:00:00.000Z' },
  { user_id: 'Mg==', completed_year: 5 },
);

test.each<[what: string, draft: Draft, getVisibleTexts: string[]]>([
  [
    'a recognition of several people, the first of whom has no name',
    { postType: 'appreciate', tags: [new TagsInfo(), ann, ben], sender: maya },
    ['\u2068Ann\u2069 & 2 others', 'recognized by', 'Maya Lindqvist'],
  ],
  ['an award without a sender', { postType: 'awards', tags: [ann] }, ['Ann', 'got recognized']],
  [
    'an award whose text is part of the image',
    { postType: 'awards', tags: [ann], awardFeedVersion: 3, message: 'Bravo' },
    ['Ann', 'got recognized'],
  ],
  ['a post without an author, date and readable text', { message: '{"blocks": [{"te' }, []],
  [
    'a leaderboard with one winner',
    { postType: 'leaderboard', leaderboardUsers, htmlContent: '{"data' },
    ['Leaderboard Winner', 'A', 'Ann', '1'],
  ],
  [
    'the winners of a month',
    {
      postType: 'leaderboard',
      htmlContent: payload({ month_name: 'March', date: '2024-03-31' }),
    },
    ['Leaderboard Winner - March 2024'],
  ],
  [
    'work anniversaries with different years',
    { postType: 'today_work_anniversary', tags: [ann, ben], htmlContent: years },
    ['Celebrating Work Anniversary', 'March 05', 'AK', 'Ann Maria King', '1 year', 'Wish'].concat([
      'BL',
      'Ben Li',
      '5 years',
      'Wish',
    ]),
  ],
  [
    'a birthday without a person or date',
    { postType: 'today_birthday', htmlContent: '[]' },
    ['Celebrating Birthday'],
  ],
  ['a post of an unknown type', { postType: 'today_joining', tags: [ann] }, []],
])('renders %s', (_, draft, expected) => {
  renderCard(draft);
  expect(getVisibleTexts().map((word) => word.replace('\u200c', ''))).toEqual(expected);
});

test.each([
  [0, 3, 'Comment'],
  [1, 1, '1 Comment'],
  [5, 7, '7 Comments'],
  [5, 0, '5 Comments'],
])('with the counts %i and %i, shows "%s"', (commentCount, commentsCount, label) => {
  renderCard({ commentCount, commentsCount });
  expect(document.body.textContent).toContain(label);
});

test('opens the post on a tap, except on buttons', () => {
  const post = renderCard({ message: 'Read me' });
  const pressButton = (selector: string) =>
    act(() => document.querySelector<HTMLElement>(selector)?.click());
  pressButton('[dir=auto]');
  expect(callbacks.onOpenDetails.mock.calls).toEqual([[post]]);

  pressButton('[aria-pressed]');
  pressButton('[aria-label="Share"]');
  expect(callbacks.onClapToggle.mock.calls).toEqual([[post]]);
  expect(callbacks.onOpenOptions.mock.calls).toEqual([[post, 'share']]);
  expect(callbacks.onOpenDetails).toHaveBeenCalledTimes(1);
});

test('ignores taps on a disabled clap button', () => {
  renderCard({}, { ...callbacks, onClapToggle: undefined });
  const clapButton = document.querySelector('[aria-pressed]');
  // The disabled button has `pointer-events: none`, so its parent receives the click.
  act(() => clapButton?.parentElement?.click());
  expect(callbacks.onOpenDetails).not.toHaveBeenCalled();
});

test('opens the options on a long press, but not the post', () => {
  vi.useFakeTimers();
  const post = renderCard({ message: 'Hold me' });
  const getVisibleTexts = document.querySelector('[dir=auto]');
  const dispatch = (type: string) =>
    act(
      () =>
        void getVisibleTexts?.dispatchEvent(new PointerEvent(type, { bubbles: true, button: 0 })),
    );
  dispatch('pointerdown');
  act(() => vi.advanceTimersByTime(600));
  dispatch('pointerup');
  dispatch('click');
  vi.useRealTimers();
  expect(callbacks.onOpenOptions.mock.calls).toEqual([[post, 'more']]);
  expect(callbacks.onOpenDetails).not.toHaveBeenCalled();
});
