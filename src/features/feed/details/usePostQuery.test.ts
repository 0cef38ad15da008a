// @vitest-environment happy-dom
import { act } from 'react';
import { expect, it } from 'vitest';
import { MemoryBackend } from '#/core/network/memoryBackend';
import { postUpdates } from '#/models/feed/postUpdates';
import { PostDetailsEntity } from '#/models/feed/records';
import { AppRouteInfo } from '#/models/navigation';
import { appNavigator } from '#/navigation/appNavigator';
import { renderHookOnPage } from '#/navigation/testing/renderHookOnPage';
import { usePostQuery } from './usePostQuery';

it('closes the page of a deleted post after the page that covers it', async () => {
  new MemoryBackend({});
  const navigator = appNavigator();
  const item = new PostDetailsEntity({ postId: 'p' });
  void navigator.push(AppRouteInfo.feedDetail({ item, postId: 'p', groupId: 'g' }));
  const page = navigator.root.top ?? expect.fail();
  const close = () => navigator.close(page);
  await renderHookOnPage(() => usePostQuery({ postId: 'p', item, close }));
  void navigator.push(AppRouteInfo.leaderboardPage());

  await act(async () => postUpdates.remove('p'));
  expect(navigator.backCount).toBe(2);
  navigator.pop();
  expect(navigator.backCount).toBe(0);
});
