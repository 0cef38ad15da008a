/*
 * Lets people comment on posts, clap and vote in polls. Each action first checks that the person
 * may do it and that its target still exists, and throws `NotPossible` with a message if not. The
 * post changes only after all checks have passed, so a refused action leaves nothing half done.
 */
import { randomUUID } from 'node:crypto';
import type { Company } from '../company';
import { isAdmin, isMember, rightsOf } from '../groups/belonging';
import { groups } from '../groups/groups';
import { NotPossible } from '../not-possible';
import type { Person } from '../people/person';
import { check, type Draft } from './manners';
import type { Comment, Post, WithPoll } from './post';
import { posts } from './posts';

export function comment(company: Company, author: Person, post: Post, draft: Draft): void {
  const { canComment } = rightsOf(groups(company).get(post.groupId), author);
  if (!canComment) throw new NotPossible('You can’t comment in this group.');
  check(draft);
  const written = { id: randomUUID(), authorId: author.id, writtenAt: new Date() };
  // `written` is spread after the draft, so a draft can't replace the id, author or time. The
  // newest comment comes first.
  post.comments = [{ ...draft, ...written, claps: new Set() }, ...post.comments];
}

export function changeComment(editor: Person, post: Post, id: string, draft: Draft): void {
  const found = find(post, id);
  if (found.authorId !== editor.id) throw new NotPossible('Only its author can change a comment.');
  check(draft);
  // Changes the comment in place, so its id, position and claps remain.
  Object.assign(found, draft, { editedAt: new Date() });
}

export function deleteComment(company: Company, person: Person, post: Post, id: string): void {
  const found = find(post, id);
  if (found.authorId !== person.id && !isAdmin(groups(company).get(post.groupId), person)) {
    throw new NotPossible('Only its author and the group’s admins can delete a comment.');
  }
  // `find` returned an object from this same list, so comparing by identity removes exactly that
  // one.
  post.comments = post.comments.filter((each) => each !== found);
}

function find({ comments }: Post, id: string): Comment {
  const found = comments.find((each) => each.id === id);
  if (!found) throw new NotPossible('This comment is not there any more.');
  return found;
}

/** Adds or removes a clap for a post or comment. */
export function clap(company: Company, person: Person, id: string, isOn: boolean): void {
  // The id may belong to a post or to one of its comments. In both cases the post is needed,
  // because its group decides who may clap.
  const post = posts(company).all.find(
    (each) => each.id === id || each.comments.some((comment) => comment.id === id),
  );
  // Prefers the comment with this id. If there is none, the id was that of the post itself.
  const clapped = post?.comments.find((comment) => comment.id === id) ?? post;
  if (!post || !clapped) throw new NotPossible('Nobody can clap for this any more.');
  insistOnMember(company, person, post);
  // Claps are a set of person ids, so repeating a request changes nothing.
  if (isOn) clapped.claps.add(person.id);
  else clapped.claps.delete(person.id);
}

/** Stores a vote, which can't be changed later. */
export function vote(company: Company, person: Person, post: WithPoll, optionId: string): void {
  const { votes, options, endsAt } = post.poll;
  insistOnMember(company, person, post);
  // A poll is closed from the exact moment of `endsAt`.
  if (endsAt <= new Date()) throw new NotPossible('This poll has ended.');
  if (votes.has(person.id)) throw new NotPossible('You have voted already.');
  // Rejects ids that aren't among the options of this poll, so each stored vote belongs to an
  // answer.
  if (!options.some((option) => option.id === optionId)) {
    throw new NotPossible('Please choose an answer.');
  }
  votes.set(person.id, optionId);
}

function insistOnMember(company: Company, person: Person, { groupId }: Post): void {
  if (!isMember(groups(company).get(groupId), person)) {
    throw new NotPossible('Join the group to take part.');
  }
}
