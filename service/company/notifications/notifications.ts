import { area, type Company } from '../company';
import type { Person } from '../people/person';
import type { Notice, Recommendation } from './notice';
import { noticesFor } from './notices';
import { recommendationsFor } from './recommendations';

type Mark = 'viewed' | 'read' | 'archived' | 'deleted';

/** Stores which notifications people have viewed, read, archived and deleted. */
class Notifications {
  private readonly marks = new Map<number, Record<Mark, Set<string>>>();

  constructor(private readonly company: Company) {}

  /** Returns the notifications of a person, newest first. */
  of(person: Person): readonly Notice[] {
    const { deleted } = this.marksOf(person);
    return noticesFor(this.company, person).filter(({ id }) => !deleted.has(id));
  }

  /** Returns either the archived recommendations or all others. */
  recommendations(person: Person, { areArchived }: { areArchived: boolean }) {
    const { archived } = this.marksOf(person);
    return recommendationsFor(this.company, person).filter(
      ({ id }): boolean => archived.has(id) === areArchived,
    );
  }

  is(mark: Mark, person: Person, { id }: Pick<Notice, 'id'>): boolean {
    return this.marksOf(person)[mark].has(id);
  }

  mark(mark: Mark, person: Person, ids: readonly string[], isSet = true): void {
    const marked = this.marksOf(person)[mark];
    for (const id of ids) isSet ? marked.add(id) : marked.delete(id);
  }

  /** Initially, only the newest notification of each category is unread. */
  private marksOf(person: Person): Record<Mark, Set<string>> {
    let marks = this.marks.get(person.id);
    if (!marks) {
      const isOld = ({ at }: Notice) => at < this.company.founded;
      const known = noticesFor(this.company, person)
        .filter(isOld)
        .filter(({ category }, place, all) =>
          all.slice(0, place).some((newer) => newer.category === category),
        );
      const advice: Recommendation[] = recommendationsFor(this.company, person).filter(isOld);
      const ids = known.map(({ id }) => id);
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

export const notifications = area('notifications', (company) => new Notifications(company));
