// @vitest-environment happy-dom
import { act } from 'react';
import { createRoot } from 'react-dom/client';
import { afterEach, expect, test, vi } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import { Attachment, PostDetailsEntity, ThumbnailInfo } from '#/models/feed/records';
import { ProfileUserEntity } from '#/models/profile/records';
import { ProfilePostCard } from './ProfilePostCard';

vi.stubGlobal('IS_REACT_ACT_ENVIRONMENT', true);

const root = createRoot(document.body);
afterEach(() => act(() => root.render(null)));

const video = new Attachment({ type: 'video/mp4', name: 'Our new office.mp4' });

const url = 'https://x.example/home/7/post/3';

test.each([
  ['a video', { attachments: [video] }, 'Our new office.mp4'],
  ['a poll', { pollId: '7' }, 'Tea or coffee?'],
  ['a quiz', { thumbnail: new ThumbnailInfo({ title: 'Spot the phish' }) }, 'Spot the phish'],
  [
    'the URL of another post',
    { message: url, thumbnail: new ThumbnailInfo({ title: 'Design', url }) },
    'Design',
  ],
])('a post with only %s shows its title', async (_, draft, text) => {
  const poll_details = { question: 'Tea or coffee?' };
  new MemoryBackend({ getPoll: [jsonReply({ data: { getPoll: { success: 1, poll_details } } })] });
  const author = new ProfileUserEntity({});
  const post = new PostDetailsEntity(draft);
  await act(async () =>
    root.render(<ProfilePostCard post={post} author={author} onOpen={() => {}} />),
  );
  await vi.waitFor(() => expect(document.body.textContent).toContain(text));
});
