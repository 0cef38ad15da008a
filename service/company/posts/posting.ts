import type { Company } from '../company';
import { isAdmin, isMember, mayRead, rightsOf } from '../groups/belonging';
import type { Group } from '../groups/group';
import { groups } from '../groups/groups';
import { NotPossible } from '../not-possible';
import type { Person } from '../people/person';
import { check, type Draft } from './manners';
import type { Post } from './post';
import { posts } from './posts';

export function readablePost(company: Company, reader: Person, id: string): Post | undefined {
  const post = posts(company).find(id);
  const group = post && groups(company).find(post.groupId);
  return group && mayRead(group, reader) ? post : undefined;
}

/**
 * Returns all posts that a person may read, newest first. This includes posts in visible groups of
 * which the person isn't a member.
 */
export function readablePosts(company: Company, reader: Person): readonly Post[] {
  const readable = groups(company).all.filter((group) => mayRead(group, reader));
  const ids = new Set(readable.map(({ id }) => id));
  return posts(company).all.filter(({ groupId }) => ids.has(groupId));
}

/** Returns a post, or throws if it was deleted or the person may not read it. */
export function postFor(company: Company, person: Person, id: string): Post {
  const post = readablePost(company, person, id);
  if (!post) throw new NotPossible('This post is not there any more.');
  return post;
}

export function publish(company: Company, author: Person, group: Group, draft: Draft): void {
  if (!rightsOf(group, author).canPost) throw new NotPossible('You can’t post in this group.');
  check(draft);
  posts(company).add({ ...draft, kind: 'post', groupId: group.id, authorId: author.id });
}

export function changePost(editor: Person, post: Post, draft: Draft): void {
  if (post.authorId !== editor.id) throw new NotPossible('Only its author can change a post.');
  check(draft);
  Object.assign(post, draft, { editedAt: new Date() });
}

export function deletePost(company: Company, person: Person, post: Post): void {
  if (!isAuthorOrAdmin(company, person, post)) {
    throw new NotPossible('Only its author and the group’s admins can delete a post.');
  }
  posts(company).remove(post);
}

export function report(person: Person, { authorId, reportedBy }: Post): void {
  if (authorId === person.id) throw new NotPossible('You can delete your own posts yourself.');
  if (reportedBy.size > 0) throw new NotPossible('Somebody has told us already. Thank you!');
  reportedBy.add(person.id);
}

function isAuthorOrAdmin(company: Company, person: Person, { authorId, groupId }: Post): boolean {
  const group = groups(company).get(groupId);
  return isMember(group, person) && (authorId === person.id || isAdmin(group, person));
}
