import type { Company } from '../company';
import { isMember, mayRead } from '../groups/belonging';
import { groups } from '../groups/groups';
import type { Person } from '../people/person';
import { plainText } from '../plain-text';
import type { Comment, Post, Writing } from '../posts/post';
import { posts } from '../posts/posts';

export interface Search {
  readonly text: string;
  /** Only what one of these has written; empty for everybody. */
  readonly authorIds: readonly number[];
  /** Only what names one of these; empty for everybody. */
  readonly namedIds: readonly number[];
  /** Only what stands in one of these; empty for all of the reader's groups. */
  readonly groupIds: readonly string[];
}

/** A post or comment that was looked for. */
export interface Hit {
  readonly post: Post;
  readonly comment?: Comment;
  readonly found: Writing;
  readonly text: string;
}

/** Newest first. The text is looked for in what `words` gives of a post or comment. */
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

/** Nothing, where a text was stored before there was rich text. */
function readableText({ message }: Writing): string {
  try {
    return plainText(message);
  } catch {
    return '';
  }
}
