import type { Company } from '../company';
import { isMember, mayRead } from '../groups/belonging';
import { groups } from '../groups/groups';
import type { Person } from '../people/person';
import { plainText } from '../plain-text';
import type { Comment, Post, Writing } from '../posts/post';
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
  readonly found: Writing;
  readonly text: string;
}

/** Returns all matches, newest first. `words` returns the text to search in. */
export function search(
  company: Company,
  reader: Person,
  { text, authorIds, namedIds, groupIds }: Search,
  words: (hit: Hit) => string = (hit) => hit.text,
): readonly Hit[] {
  const wanted = text.trim().toLowerCase();
  const readable = groups(company).all.filter((group) =>
    groupIds.length === 0
      ? isMember(group, reader)
      : groupIds.includes(group.id) && mayRead(group, reader),
  );
  const readableIds = new Set(readable.map((group) => group.id));
  return posts(company)
    .all.filter(({ groupId }) => readableIds.has(groupId))
    .flatMap((post) => [hitOf(post), ...post.comments.map((comment) => hitOf(post, comment))])
    .filter(
      (hit) =>
        (authorIds.length === 0 || authorIds.includes(hit.found.authorId)) &&
        (namedIds.length === 0 || namedIds.some((id) => hit.found.people.includes(id))) &&
        words(hit).toLowerCase().includes(wanted),
    )
    .sort((a, b) => b.found.writtenAt.getTime() - a.found.writtenAt.getTime());
}

function hitOf(post: Post, comment?: Comment): Hit {
  const found = comment ?? post;
  return { post, comment, found, text: readableText(found) };
}

/** Returns an empty string for old posts that aren't stored as rich text. */
function readableText({ message }: Writing): string {
  try {
    return plainText(message);
  } catch {
    return '';
  }
}
