/*
 * Keeps each person's marks on notices and recommendations, which are themselves computed anew at
 * each call. Marks are sets of ids per person, created on first access by getMarks, which all
 * other methods go through. Reading a list therefore combines fresh items with stored ids.
 */
import { type Company, companyArea } from '../company';
import type { Person } from '../people/person';
import type { Notice, Recommendation } from './notice';
import { createNotices } from './notices';
import { createRecommendations } from './recommendations';

type Mark = 'viewed' | 'read' | 'archived' | 'deleted';

/** Stores which notifications people have viewed, read, archived and deleted. */
class Notifications {
  /**
   * Keyed by the person's id. Use getMarks instead of reading this directly, as an entry is
   * missing until its first use.
   */
  private readonly marks = new Map<number, Record<Mark, Set<string>>>();

  constructor(private readonly company: Company) {}

  /** Returns the notifications of a person, newest first. */
  listFor(person: Person): readonly Notice[] {
    const { deleted } = this.getMarks(person);
    return createNotices(this.company, person).filter(({ id }) => !deleted.has(id));
  }

  /** Returns either the archived recommendations or all others. */
  recommendations(person: Person, { areArchived }: { areArchived: boolean }) {
    const { archived } = this.getMarks(person);
    return createRecommendations(this.company, person).filter(
      ({ id }): boolean => archived.has(id) === areArchived,
    );
  }

  hasMark(mark: Mark, person: Person, { id }: Pick<Notice, 'id'>): boolean {
    return this.getMarks(person)[mark].has(id);
  }

  /**
   * Changes the stored set in place, so nothing has to be written back. Repeating a call has no
   * further effect.
   */
  mark(mark: Mark, person: Person, ids: readonly string[], isSet = true): void {
    const markedIds = this.getMarks(person)[mark];
    for (const id of ids) isSet ? markedIds.add(id) : markedIds.delete(id);
  }

  /** Initially, only the newest notification of each category is unread. */
  private getMarks(person: Person): Record<Mark, Set<string>> {
    let marks = this.marks.get(person.id);
    if (!marks) {
      const isOld = ({ at }: Notice) => at < this.company.founded;
      // The list is newest first, so the first notice of a category has no predecessor and drops
      // out here, staying unread. With comments c3 and c2 and award a1, only c2 is marked.
      const visibleNotices = createNotices(this.company, person)
        .filter(isOld)
        .filter(({ category }, index, all) =>
          all.slice(0, index).some((newerNotice) => newerNotice.category === category),
        );
      // Of five old recommendations, newest first, the first two stay unread, the third is read,
      // and the last two are read and archived.
      const advice: Recommendation[] = createRecommendations(this.company, person).filter(isOld);
      const ids = visibleNotices.map(({ id }) => id);
      marks = {
        viewed: new Set(ids),
        read: new Set([...ids, ...advice.slice(2).map(({ id }) => id)]),
        archived: new Set(advice.slice(3).map(({ id }) => id)),
        deleted: new Set(),
      };
      this.marks.set(person.id, marks);
    }
    return marks;
  }
}

export const notifications = companyArea('notifications', (company) => new Notifications(company));
