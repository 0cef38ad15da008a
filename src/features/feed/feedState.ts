import { nested, text, truth } from '#/core/records/fields';
import { record } from '#/core/records/record';
import { PostDetailsEntity } from '#/models/feed/records';
import { GroupDetailsEntity } from '#/models/groups/records';

/**
 * What lasts on a page of the feed: the list of posts or a post's own page. Posts and comments stand
 * in the holder's lists, which know how far they have loaded; what happens once is announced.
 */
export class FeedState extends record('FeedState', {
  /** The group whose page this is; its details may still be on their way. */
  groupID: text(),
  /** What the user may do here. */
  groupDetails: nested(GroupDetailsEntity),
  /** From the start: no page shows before it knows its group. */
  isGroupLoading: truth().or(true),
  /** The posts of this group alone, instead of those of the whole company. */
  shouldFetchGroupSpecificFeed: truth(),
  /** Of the company's posts only those that matter to the user. */
  isRecommended: truth(),
  /** An administrator has just brought colleagues into the group. */
  memberInvited: truth(),
  /** The post that is open on its own page. */
  postItem: nested(PostDetailsEntity),
}) {}
