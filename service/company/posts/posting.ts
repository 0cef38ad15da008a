import type { Company } from '../company';
import type { Group } from '../groups/group';
import { groups } from '../groups/groups';
import { canRead, getRights, isAdmin, isMember } from '../groups/membership';
import type { Person } from '../people/person';
import { RuleViolation } from '../rule-violation';
import type { Post } from './post';
import { posts } from './posts';
import { type MessageContent, validateMessage } from './validate-message';

export function findReadablePost(company: Company, reader: Person, id: string): Post | undefined {
  const post = posts(company).find(id);
  const group = post && groups(company).find(post.groupId);
  return group && canRead(group, reader) ? post : undefined;
}

/**
 * Returns all posts that a person may read, newest first. This includes posts in visible groups of
 * which the person isn't a member.
 */
export function listReadablePosts(company: Company, reader: Person): readonly Post[] {
  const readable = groups(company).all.filter((group) => canRead(group, reader));
  const ids = new Set(readable.map(({ id }) => id));
  return posts(company).all.filter(({ groupId }) => ids.has(groupId));
}

/** Returns a post, or throws if it was deleted or the person may not read it. */
export function requirePost(company: Company, person: Person, id: string): Post {
  const post = findReadablePost(company, person, id);
  if (!post) throw new RuleViolation('This post is not there any more.');
  return post;
}

export function publishPost(
  company: Company,
  author: Person,
  group: Group,
  draft: MessageContent,
): void {
  if (!getRights(group, author).canPost) throw new RuleViolation('You can’t post in this group.');
  validateMessage(draft);
  posts(company).add({ ...draft, kind: 'post', groupId: group.id, authorId: author.id });
}

export function changePost(editor: Person, post: Post, draft: MessageContent): void {
  if (post.authorId !== editor.id) throw new RuleViolation('Only its author can change a post.');
  validateMessage(draft);
  Object.assign(post, draft, { editedAt: new Date() });
}

export function deletePost(company: Company, person: Person, post: Post): void {
  if (!canModify(company, person, post)) {
    throw new RuleViolation('Only its author and the group’s admins can delete a post.');
  }
  posts(company).remove(post);
}

export function reportPost(person: Person, { authorId, reportedBy }: Post): void {
  if (authorId === person.id) throw new RuleViolation('You can delete your own posts yourself.');
  if (reportedBy.size > 0) throw new RuleViolation('Somebody has told us already. Thank you!');
  reportedBy.add(person.id);
}

function canModify(company: Company, person: Person, { authorId, groupId }: Post): boolean {
  const group = groups(company).get(groupId);
  return isMember(group, person) && (authorId === person.id || isAdmin(group, person));
}
