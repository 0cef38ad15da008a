import { randomUUID } from 'node:crypto';
import { type Company, companyArea } from '../company';
import { groups } from '../groups/groups';
import type { Person } from '../people/person';
import { hidePrivateCelebrations } from './hide-private-celebrations';
import type { Post } from './post';
import { createSamplePosts } from './sample-posts';

/** The fields that are known when a post is published. */
type NewPost = Omit<Post, 'id' | 'writtenAt' | 'isPinned' | 'claps' | 'comments' | 'reportedBy'>;

class Posts {
  private posts: Post[];

  constructor(
    private readonly company: Company,
    posts: readonly Post[],
  ) {
    this.posts = [...posts].sort((a, b) => b.writtenAt.getTime() - a.writtenAt.getTime());
    this.removeHiddenCelebrations();
  }

  /** Removes people from celebration posts if they hide their birthday or first day. */
  removeHiddenCelebrations(): void {
    this.posts = hidePrivateCelebrations(this.company, this.posts);
  }

  /** All posts, newest first. */
  get all(): readonly Post[] {
    return this.posts;
  }

  find(id: string): Post | undefined {
    return this.posts.find((post) => post.id === id);
  }

  /** Returns the posts of a group, starting with the pinned ones. */
  inGroup(groupId: string): readonly Post[] {
    const posts = this.posts.filter((post) => post.groupId === groupId);
    return [...posts.filter((post) => post.isPinned), ...posts.filter((post) => !post.isPinned)];
  }

  /** Returns the posts of all groups of which the person is a member. */
  visibleTo(person: Person): readonly Post[] {
    const ownGroups = groups(this.company).listFor(person);
    const groupIds = new Set(ownGroups.map(({ id }) => id));
    return this.posts.filter((post) => groupIds.has(post.groupId));
  }

  add(input: NewPost): void {
    const post: Post = {
      ...input,
      id: randomUUID(),
      writtenAt: new Date(),
      isPinned: false,
      claps: new Set(),
      comments: [],
      reportedBy: new Set(),
    };
    this.posts = [post, ...this.posts];
  }

  remove(post: Post): void {
    this.posts = this.posts.filter((other) => other !== post);
  }
}

export const posts = companyArea(
  'posts',
  (company, random) => new Posts(company, createSamplePosts(company, random)),
);
