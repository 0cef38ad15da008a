import type { Company } from '../company';
import { people } from '../people/people';
import { isDayVisible, type PersonalDay } from '../people/visible-days';
import type { Post, PostKind } from './post';

const celebratedDays: Partial<Record<PostKind, PersonalDay>> = {
  today_birthday: 'born',
  new_joinee_v2: 'joined',
  today_work_anniversary: 'joined',
};

/** Removes people who hide their birthday or first day from the posts that celebrate it. */
export function hidePrivateCelebrations(company: Company, posts: readonly Post[]): Post[] {
  return posts.filter((post) => {
    const day = celebratedDays[post.kind];
    if (!day || post.people.length === 0) return true;
    post.people = post.people.filter((id) => isDayVisible(company, people(company).get(id), day));
    return post.people.length > 0;
  });
}
