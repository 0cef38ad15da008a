import type { PageRequest } from '#/core/operations/operation';
import { run } from '#/core/operations/run';
import {
  searchAttachmentsPostedBy,
  searchAttachmentsTaggedOn,
  searchPostsPostedBy,
  searchPostsTaggedOn,
} from '#/models/search/operations';
import type { DefaultAttachmentDatumEntity, DefaultFeedDatumEntity } from '#/models/search/records';
import type { FeedSearch, HitKind, SearchChoice } from '#/models/search/routes';

/** A post or comment in whose text or files something was found. */
export type Hit = DefaultFeedDatumEntity | DefaultAttachmentDatumEntity;

/** The hits of one kind: the first of those in one group, or all from several. */
export interface Found {
  readonly hits: readonly Hit[];
  readonly total: number;
  /** Blank where several were searched. */
  readonly groupName: string;
  readonly isInOneGroup: boolean;
}

export async function findHits(search: FeedSearch): Promise<Readonly<Record<HitKind, Found>>> {
  const [posts, files] = await Promise.all([findMessages(search), findAttachments(search)]);
  const found = (
    inOne: readonly Hit[],
    total: number,
    others: readonly Hit[],
    othersTotal: number,
  ) =>
    total > 0
      ? { hits: inOne, total, groupName: posts.defaultGroupName, isInOneGroup: true }
      : { hits: others, total: othersTotal, groupName: '', isInOneGroup: false };
  return {
    messages: found(posts.defaultFeedData, posts.defaultFeedTotal, posts.feedData, posts.feedTotal),
    attachments: found(
      files.defaultAttachmentData,
      files.defaultAttachmentTotal,
      files.attachmentData,
      files.attachmentTotal,
    ),
  };
}

/** All hits of one kind, page by page. */
export const hitPages: Record<
  HitKind,
  (request: PageRequest<FeedSearch>) => Promise<readonly Hit[]>
> = {
  messages: async ({ input, offset }) => (await findMessages(input, offset)).defaultFeedData,
  attachments: async ({ input, offset }) =>
    (await findAttachments(input, offset)).defaultAttachmentData,
};

const findMessages = (search: FeedSearch, offset?: number) =>
  run(search.by === 'tagged' ? searchPostsTaggedOn : searchPostsPostedBy, asked(search, offset));

const findAttachments = (search: FeedSearch, offset?: number) =>
  run(
    search.by === 'tagged' ? searchAttachmentsTaggedOn : searchAttachmentsPostedBy,
    asked(search, offset),
  );

const asked = ({ text, people, groups }: FeedSearch, offset?: number) => ({
  text,
  userIds: people.map(idOf),
  groupIds: groups.map(idOf),
  offset,
});

const idOf = ({ id }: SearchChoice) => id;
