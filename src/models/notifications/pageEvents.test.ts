/*
 * Adds update events to a prepared page bloc and checks what reaches the backend: one mutation per
 * event, in order.
 */
import { expect, test } from 'vitest';
import { MemoryBackend, reply } from '#/core/network/memoryBackend';
import { CommonBloc } from '#/core/state/commonBloc';
import { answerNotificationEvents, UpdateNotificationEvent } from './pageEvents';

test('the service learns from any page which notifications were opened', async () => {
  const backend = new MemoryBackend({ '': reply({}) });
  const page = answerNotificationEvents(new CommonBloc());
  await page.add(new UpdateNotificationEvent({ notificationIdList: ['7'] }));
  // An event without ids still sends a mutation, with the empty list encoded as `[]`.
  await page.add(new UpdateNotificationEvent());
  expect(backend.bodies).toMatchObject([
    { variables: { status: 0, id: '["7"]' } },
    { variables: { status: 0, id: '[]' } },
  ]);
});
