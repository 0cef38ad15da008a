/*
 * Answers the query for thank-you posts with a core value by filtering the posts that the user can
 * see and turning one page of them into cards. Each card combines the post with its core value,
 * looked up by id, and with entries for its author and the people in it.
 */
import { CoreValueNetwork, CoreValueResponseData, CreatedByNetwork } from '#/models/awards/replies';
import { createRecord, createReply } from '../api/create-reply';
import type { OperationContext, OperationTable } from '../api/operation';
import { employeeFields } from '../api/people';
import { getPage } from '../api/variables';
import { people } from '../company/people/people';
import type { Post } from '../company/posts/post';
import { posts } from '../company/posts/posts';
import { coreValueWith, hashtagOf } from '../company/values';

export const operations: OperationTable = {
  /** Returns the thank-you posts that have a core value. */
  'feed.query.search_value_cards': (variables, context) => {
    // The filter runs before the page is cut, so other kinds of posts do not leave gaps in a page.
    const thanks = posts(context.company)
      .visibleTo(context.user)
      .filter((post) => post.kind === 'appreciate' && post.coreValueId);
    return createReply(CoreValueResponseData, {
      searchValueCard: {
        success: 1,
        coreValueData: getPage(thanks, variables).map((post) => toCoreValueCard(post, context)),
      },
    });
  },
};

function toCoreValueCard(post: Post, context: OperationContext): CoreValueNetwork {
  // If the core value is not found, the name is empty and the hashtag is made from that. The icon
  // path depends on the id alone.
  const name = coreValueWith(post.coreValueId)?.name ?? '';
  const src = context.mediaUrl(`values/${post.coreValueId}.svg`);
  // The time goes out as milliseconds in a string. It is the time of writing, although the field
  // is called updatedAt.
  return createRecord(CoreValueNetwork, {
    // The app expects the icon of the core value as the first attachment.
    attachments: [{ name, src, type: 'image/svg+xml' }],
    badges: [{ hashtag: hashtagOf(name) }],
    createdBy: toPersonEntry(post.authorId, context),
    feedId: post.id,
    groupId: post.groupId,
    message: post.message,
    tags: post.people.map((id) => toPersonEntry(id, context)),
    updatedAt: String(post.writtenAt.getTime()),
  });
}

/**
 * Used for the author and for the tagged people, so both have the same fields.
 */
const toPersonEntry = (id: number, context: OperationContext) =>
  new CreatedByNetwork({
    ...employeeFields(people(context.company).get(id), context),
    userId: String(id),
  });
