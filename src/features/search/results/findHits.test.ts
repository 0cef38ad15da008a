import { expect, test } from 'vitest';
import { jsonReply, MemoryBackend } from '#/core/network/memoryBackend';
import type { FeedSearch } from '#/models/search/routes';
import { noFilter } from '../feedSearch';
import { findAttachments, findMessages, pagedSearches } from './findHits';

const textSearch = 'feed_mobile.mutation.getTextSearchResultMutation';
const fileSearch = 'feed_mobile.mutation.getAttachmentResultMutation';
const choice = (id: string) => ({ id, name: '', picture: '' });
const search: FeedSearch = {
  ...noFilter,
  text: 'soup',
  people: [choice('MTA0')],
  groups: [choice('7')],
};

const backend = () =>
  new MemoryBackend({
    [textSearch]: jsonReply({
      data: {
        getTextSearchResult: {
          default_feed_total: 12,
          default_feed_data: [{ post_id: '1' }],
          default_group_name: 'Everyone',
        },
      },
    }),
    [fileSearch]: jsonReply({
      data: {
        getAttachmentResult: { attachment_total: 2, attachment_data: [{ post_id: '2' }] },
      },
    }),
  });

test('returns the hits in one group, or else those in several groups', async () => {
  backend();
  expect(await findMessages(search)).toMatchObject({
    groupName: 'Everyone',
    total: 12,
    hits: [{ postId: '1' }],
    isInOneGroup: true,
  });
  expect(await findAttachments(search)).toMatchObject({
    total: 2,
    hits: [{ postId: '2' }],
    isInOneGroup: false,
  });
});

test('returns hits even if the total is missing', async () => {
  const getTextSearchResult = { default_feed_data: [{ post_id: '1' }, { post_id: '2' }] };
  new MemoryBackend({ [textSearch]: jsonReply({ data: { getTextSearchResult } }) });
  expect(await findMessages(search)).toMatchObject({
    total: 2,
    hits: [{ postId: '1' }, { postId: '2' }],
  });
});

test('loads hits from several groups only once', async () => {
  backend();
  const pageAt = (offset: number) => pagedSearches.attachments({ input: search, offset, page: 0 });
  expect(await pageAt(0)).toHaveLength(1);
  expect(await pageAt(1)).toEqual([]);
});

test.each([
  ['posts by a colleague', search, { text: 'soup', postedby: ['MTA0'], group_ids: ['7'] }],
  [
    'posts that mention a colleague',
    { ...search, text: '', by: 'tagged' },
    { text: '', tagedon: ['MTA0'], group_ids: ['7'] },
  ],
] as const)('requests %s, also on later pages', async (_, input, requested) => {
  const { bodies } = await sendSearches(input);
  const pagingVariables = { all_limit: 0, all_offset: 0, default_limit: 10 };
  expect(bodies.map(({ query, variables }) => [query, variables])).toEqual([
    [textSearch, { ...pagingVariables, default_offset: 0, upload_data: requested }],
    [fileSearch, { ...pagingVariables, default_offset: 0, upload_data: requested }],
    [textSearch, { ...pagingVariables, default_offset: 10, upload_data: requested }],
    [fileSearch, { ...pagingVariables, default_offset: 20, upload_data: requested }],
  ]);
});

async function sendSearches(input: FeedSearch) {
  const company = backend();
  await findMessages(input);
  await findAttachments(input);
  await pagedSearches.messages({ input, offset: 10, page: 1 });
  await pagedSearches.attachments({ input, offset: 20, page: 2 });
  return { bodies: company.sentBodies as { query: string; variables: object }[] };
}
