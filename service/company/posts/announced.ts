import type { Company } from '../company';
import { type Day, isKnown } from '../people/days';
import { people } from '../people/people';
import type { Post, PostKind } from './post';

const celebrated: Partial<Record<PostKind, Day>> = {
  today_birthday: 'born',
  new_joinee_v2: 'joined',
  today_work_anniversary: 'joined',
};

/** Removes people who hide their birthday or first day from the posts that celebrate it. */
export function announced(company: Company, posts: readonly Post[]): Post[] {
  return posts.filter((post) => {
    const day = celebrated[post.kind];
    if (!day || post.people.length === 0) return true;
    post.people = post.people.filter((id) => isKnown(company, people(company).get(id), day));
    return post.people.length > 0;
  });
}
