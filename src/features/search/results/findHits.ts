import type { PageRequest } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import {
  searchAttachmentsPostedBy,
  searchAttachmentsTaggedOn,
  searchPostsPostedBy,
  searchPostsTaggedOn,
} from '#/models/search/operations';
import type { DefaultAttachmentDatumEntity, DefaultFeedDatumEntity } from '#/models/search/records';
import type { FeedSearch, SearchChoice } from '#/models/search/routes';

/** A post or comment whose text or files match a search. */
export type Hit = DefaultFeedDatumEntity | DefaultAttachmentDatumEntity;

/**
 * The hits of one kind. Those in a single group are loaded page by page, those in several groups all at
 * once.
 */
export interface SearchResult {
  readonly hits: readonly Hit[];
  readonly total: number;
  readonly isInOneGroup: boolean;
}

/** The backend may omit the totals, so they are at least the number of hits. */
function toSearchResult(
  groupHits: readonly Hit[],
  groupTotal: number,
  allHits: readonly Hit[],
  total: number,
) {
  const isInOneGroup = groupTotal > 0 || (groupHits.length > 0 && allHits.length === 0);
  return isInOneGroup
    ? { hits: groupHits, total: Math.max(groupTotal, groupHits.length), isInOneGroup }
    : { hits: allHits, total: Math.max(total, allHits.length), isInOneGroup };
}

/** Searches for messages. Also returns the name of the group. */
export async function findMessages(search: FeedSearch, offset?: number) {
  const find = search.by === 'tagged' ? searchPostsTaggedOn : searchPostsPostedBy;
  const { defaultFeedData, defaultFeedTotal, feedData, feedTotal, defaultGroupName } = await run(
    find,
    toSearchInput(search, offset),
  );
  return {
    ...toSearchResult(defaultFeedData, defaultFeedTotal, feedData, feedTotal),
    groupName: defaultGroupName,
  };
}

export async function findAttachments(search: FeedSearch, offset?: number): Promise<SearchResult> {
  const find = search.by === 'tagged' ? searchAttachmentsTaggedOn : searchAttachmentsPostedBy;
  const { defaultAttachmentData, defaultAttachmentTotal, attachmentData, attachmentTotal } =
    await run(find, toSearchInput(search, offset));
  return toSearchResult(
    defaultAttachmentData,
    defaultAttachmentTotal,
    attachmentData,
    attachmentTotal,
  );
}

const pagedHits =
  (find: (search: FeedSearch, offset: number) => Promise<SearchResult>) =>
  async ({ input, offset }: PageRequest<FeedSearch>): Promise<readonly Hit[]> => {
    const { hits, isInOneGroup } = await find(input, offset);
    return isInOneGroup || offset === 0 ? hits : [];
  };

export const pagedSearches = {
  messages: pagedHits(findMessages),
  attachments: pagedHits(findAttachments),
};

const toSearchInput = ({ text, people, groups }: FeedSearch, offset?: number) => ({
  text,
  userIds: people.map(getChoiceId),
  groupIds: groups.map(getChoiceId),
  offset,
});

const getChoiceId = ({ id }: SearchChoice) => id;
