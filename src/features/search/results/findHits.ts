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

/** A post or comment in whose text or files something was found. */
export type Hit = DefaultFeedDatumEntity | DefaultAttachmentDatumEntity;

/** What was found of one kind: in one group page by page, in several all at once. */
export interface Found {
  readonly hits: readonly Hit[];
  readonly total: number;
  readonly isInOneGroup: boolean;
}

/** A total that the service leaves out hides no hits. */
function found(inOne: readonly Hit[], total: number, inSeveral: readonly Hit[], others: number) {
  const isInOneGroup = total > 0 || (inOne.length > 0 && inSeveral.length === 0);
  return isInOneGroup
    ? { hits: inOne, total: Math.max(total, inOne.length), isInOneGroup }
    : { hits: inSeveral, total: Math.max(others, inSeveral.length), isInOneGroup };
}

/** It also says how the group is called. */
export async function findMessages(search: FeedSearch, offset?: number) {
  const find = search.by === 'tagged' ? searchPostsTaggedOn : searchPostsPostedBy;
  const { defaultFeedData, defaultFeedTotal, feedData, feedTotal, defaultGroupName } = await run(
    find,
    asked(search, offset),
  );
  return {
    ...found(defaultFeedData, defaultFeedTotal, feedData, feedTotal),
    groupName: defaultGroupName,
  };
}

export async function findAttachments(search: FeedSearch, offset?: number): Promise<Found> {
  const find = search.by === 'tagged' ? searchAttachmentsTaggedOn : searchAttachmentsPostedBy;
  const { defaultAttachmentData, defaultAttachmentTotal, attachmentData, attachmentTotal } =
    await run(find, asked(search, offset));
  return found(defaultAttachmentData, defaultAttachmentTotal, attachmentData, attachmentTotal);
}

const pagesOf =
  (find: (search: FeedSearch, offset: number) => Promise<Found>) =>
  async ({ input, offset }: PageRequest<FeedSearch>): Promise<readonly Hit[]> => {
    const { hits, isInOneGroup } = await find(input, offset);
    return isInOneGroup || offset === 0 ? hits : [];
  };

/** All hits of one kind. */
export const hitPages = { messages: pagesOf(findMessages), attachments: pagesOf(findAttachments) };

const asked = ({ text, people, groups }: FeedSearch, offset?: number) => ({
  text,
  userIds: people.map(idOf),
  groupIds: groups.map(idOf),
  offset,
});

const idOf = ({ id }: SearchChoice) => id;
