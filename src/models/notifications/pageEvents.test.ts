import { expect, test } from 'vitest';
import { MemoryBackend, reply } from '#/core/network/memoryBackend';
import { CommonBloc } from '#/core/state/commonBloc';
import {
  answerNotificationEvents,
  NotificationNudgeEvent,
  UpdateNotificationEvent,
} from './pageEvents';

test('the service learns which notifications were opened, and where they led', async () => {
  const backend = new MemoryBackend({ '': reply({}) });
  const page = answerNotificationEvents(new CommonBloc());
  const uriParsed = new URL('https://teams.example/home/post/1?id=7');
  await page.add(new UpdateNotificationEvent({ notificationIdList: ['7'] }));
  await page.add(new UpdateNotificationEvent());
  await page.add(new NotificationNudgeEvent({ uriParsed, params: { id: '7' } }));
  await page.add(new NotificationNudgeEvent({ uriParsed, params: { link: 'its own' } }));
  expect(backend.bodies.map((body) => (body as { variables: unknown }).variables)).toEqual([
    { status: 0, id: '["7"]' },
    { status: 0, id: '[]' },
    { params: { id: '7', link: uriParsed.href } },
    { params: { link: 'its own' } },
  ]);
});
