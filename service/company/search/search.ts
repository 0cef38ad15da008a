import type { Company } from '../company';
import { groups } from '../groups/groups';
import { canRead, isMember } from '../groups/membership';
import type { Person } from '../people/person';
import { plainText } from '../plain-text';
import type { Comment, Message, Post } from '../posts/post';
import { posts } from '../posts/posts';

export interface Search {
  readonly text: string;
  /** Finds only posts and comments by these people. An empty list finds all. */
  readonly authorIds: readonly number[];
  /** Finds only posts and comments that mention one of these people. An empty list finds all. */
  readonly namedIds: readonly number[];
  /** Searches only these groups. An empty list means all groups of the user. */
  readonly groupIds: readonly string[];
}

/** A post or comment that matches the search. */
export interface Hit {
  readonly post: Post;
  readonly comment?: Comment;
  readonly message: Message;
  readonly text: string;
}

/** Returns all matches, newest first. `words` returns the text to search in. */
export function searchPosts(
  company: Company,
  reader: Person,
  { text, authorIds, namedIds, groupIds }: Search,
  words: (hit: Hit) => string = (hit) => hit.text,
): readonly Hit[] {
  const searchText = text.trim().toLowerCase();
  const readable = groups(company).all.filter((group) =>
    groupIds.length === 0
      ? isMember(group, reader)
      : groupIds.includes(group.id) && canRead(group, reader),
  );
  const readableIds = new Set(readable.map((group) => group.id));
  return posts(company)
    .all.filter(({ groupId }) => readableIds.has(groupId))
    .flatMap((post) => [toHit(post), ...post.comments.map((comment) => toHit(post, comment))])
    .filter(
      (hit) =>
        (authorIds.length === 0 || authorIds.includes(hit.message.authorId)) &&
        (namedIds.length === 0 || namedIds.some((id) => hit.message.people.includes(id))) &&
        words(hit).toLowerCase().includes(searchText),
    )
    .sort((a, b) => b.message.writtenAt.getTime() - a.message.writtenAt.getTime());
}

function toHit(post: Post, comment?: Comment): Hit {
  const message = comment ?? post;
  return { post, comment, message, text: readableText(message) };
}

/** Returns an empty string for old posts that aren't stored as rich text. */
function readableText({ message }: Message): string {
  try {
    return plainText(message);
  } catch {
    return '';
  }
}
