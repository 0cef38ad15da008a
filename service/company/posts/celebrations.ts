/*
 * Goes back day by day from the start of the backend and writes the posts that the company itself
 * would have published each morning. For each day, it compares the month and day of everybody's
 * birthday and joining date with that morning, and passes the matches to the writer. A day without
 * matches gets no such post.
 */
import { daysBeforeStart } from '../company';
import { people } from '../people/people';
import { COMPANY_AUTHOR_ID, type PostKind } from './post';
import type { PostWriter } from './post-writer';

/**
 * Creates the automatic posts of the last 180 days: birthdays, work anniversaries, new colleagues
 * and leaderboards.
 */
export function createCelebrationPosts(writer: PostWriter): void {
  const { all } = people(writer.company);
  for (let days = 0; days < 180; days++) {
    const writtenAt = morningOfDay(daysBeforeStart(writer.company, days));
    // Ignores the year. Somebody born on the 29th of February therefore gets a post only in leap
    // years.
    const isThisDay = (date: Date) =>
      date.getMonth() === writtenAt.getMonth() && date.getDate() === writtenAt.getDate();
    const yearsSince = (date: Date) => writtenAt.getFullYear() - date.getFullYear();

    const celebrate = (kind: PostKind, text: string, honorees: typeof all) => {
      // All honorees of a day share one post, and nobody to celebrate means no post.
      if (honorees.length === 0) return;
      writer.write({ kind, text, authorId: COMPANY_AUTHOR_ID, writtenAt, people: honorees });
    };
    celebrate(
      'today_birthday',
      'Happy birthday!',
      all.filter(({ born }) => isThisDay(born)),
    );
    // The year splits this group: somebody who joined on 3 May 2021 is welcomed on that day and
    // has an anniversary on 3 May 2024, after 3 years.
    const colleagues = all.filter(({ joined }) => isThisDay(joined));
    celebrate(
      'new_joinee_v2',
      'Welcome to the team!',
      colleagues.filter(({ joined }) => yearsSince(joined) === 0),
    );
    celebrate(
      'today_work_anniversary',
      'Thank you for being with us!',
      colleagues.filter(({ joined }) => yearsSince(joined) > 0),
    );
    if (writtenAt.getDate() === 1) {
      const text = 'They wrote, thanked and helped the most last month. Take a bow!';
      writer.write({ kind: 'leaderboard', text, authorId: COMPANY_AUTHOR_ID, writtenAt });
    }
  }
}

/** Returns seven o'clock on that day, or the current time if it is earlier. */
const morningOfDay = (date: Date) =>
  new Date(Math.min(date.getTime(), new Date(date).setHours(7, 0, 0, 0)));
