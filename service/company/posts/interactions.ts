import { randomUUID } from 'node:crypto';
import type { Company } from '../company';
import { groups } from '../groups/groups';
import { getRights, isAdmin, isMember } from '../groups/membership';
import type { Person } from '../people/person';
import { RuleViolation } from '../rule-violation';
import type { Comment, Post, PostWithPoll } from './post';
import { posts } from './posts';
import { type MessageContent, validateMessage } from './validate-message';

export function addComment(
  company: Company,
  author: Person,
  post: Post,
  draft: MessageContent,
): void {
  const { canComment } = getRights(groups(company).get(post.groupId), author);
  if (!canComment) throw new RuleViolation('You can’t comment in this group.');
  validateMessage(draft);
  const metadata = { id: randomUUID(), authorId: author.id, writtenAt: new Date() };
  post.comments = [{ ...draft, ...metadata, claps: new Set() }, ...post.comments];
}

export function changeComment(editor: Person, post: Post, id: string, draft: MessageContent): void {
  const foundComment = findComment(post, id);
  if (foundComment.authorId !== editor.id)
    throw new RuleViolation('Only its author can change a comment.');
  validateMessage(draft);
  Object.assign(foundComment, draft, { editedAt: new Date() });
}

export function deleteComment(company: Company, person: Person, post: Post, id: string): void {
  const foundComment = findComment(post, id);
  if (foundComment.authorId !== person.id && !isAdmin(groups(company).get(post.groupId), person)) {
    throw new RuleViolation('Only its author and the group’s admins can delete a comment.');
  }
  post.comments = post.comments.filter((comment) => comment !== foundComment);
}

function findComment({ comments }: Post, id: string): Comment {
  const foundComment = comments.find((comment) => comment.id === id);
  if (!foundComment) throw new RuleViolation('This comment is not there any more.');
  return foundComment;
}

/** Adds or removes a clap for a post or comment. */
export function setClap(company: Company, person: Person, id: string, isOn: boolean): void {
  const post = posts(company).all.find(
    (post) => post.id === id || post.comments.some((comment) => comment.id === id),
  );
  const target = post?.comments.find((comment) => comment.id === id) ?? post;
  if (!post || !target) throw new RuleViolation('Nobody can clap for this any more.');
  requireMember(company, person, post);
  if (isOn) target.claps.add(person.id);
  else target.claps.delete(person.id);
}

/** Stores a vote, which can't be changed later. */
export function addVote(
  company: Company,
  person: Person,
  post: PostWithPoll,
  optionId: string,
): void {
  const { votes, options, endsAt } = post.poll;
  requireMember(company, person, post);
  if (endsAt <= new Date()) throw new RuleViolation('This poll has ended.');
  if (votes.has(person.id)) throw new RuleViolation('You have voted already.');
  if (!options.some((option) => option.id === optionId)) {
    throw new RuleViolation('Please choose an answer.');
  }
  votes.set(person.id, optionId);
}

function requireMember(company: Company, person: Person, { groupId }: Post): void {
  if (!isMember(groups(company).get(groupId), person)) {
    throw new RuleViolation('Join the group to take part.');
  }
}
