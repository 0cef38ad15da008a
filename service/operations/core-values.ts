import { CoreValueNetwork, CoreValueResponseData, CreatedByNetwork } from '#/models/awards/replies';
import { answer, fill } from '../api/answer';
import type { Context, Operations } from '../api/operation';
import { employeeFields } from '../api/people';
import { pageOf } from '../api/variables';
import { people } from '../company/people/people';
import type { Post } from '../company/posts/post';
import { posts } from '../company/posts/posts';
import { coreValueWith, hashtagOf } from '../company/values';

export const operations: Operations = {
  /** Returns the thank-you posts that have a core value. */
  'feed.query.search_value_cards': (variables, context) => {
    const thanks = posts(context.company)
      .visibleTo(context.user)
      .filter((post) => post.kind === 'appreciate' && post.coreValueId);
    return answer(CoreValueResponseData, {
      searchValueCard: {
        success: 1,
        coreValueData: pageOf(thanks, variables).map((post) => cardOf(post, context)),
      },
    });
  },
};

function cardOf(post: Post, context: Context): CoreValueNetwork {
  const name = coreValueWith(post.coreValueId)?.name ?? '';
  const src = context.media(`values/${post.coreValueId}.svg`);
  return fill(CoreValueNetwork, {
    // The app expects the icon of the core value as the first attachment.
    attachments: [{ name, src, type: 'image/svg+xml' }],
    badges: [{ hashtag: hashtagOf(name) }],
    createdBy: personOf(post.authorId, context),
    feedId: post.id,
    groupId: post.groupId,
    message: post.message,
    tags: post.people.map((id) => personOf(id, context)),
    updatedAt: String(post.writtenAt.getTime()),
  });
}

const personOf = (id: number, context: Context) =>
  new CreatedByNetwork({
    ...employeeFields(people(context.company).get(id), context),
    userId: String(id),
  });
