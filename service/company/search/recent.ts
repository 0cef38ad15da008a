import { area } from '../company';
import type { Person } from '../people/person';

/** Stores the last searches of each person, newest first. New people see some suggestions. */
class RecentSearches {
  private readonly byPerson = new Map<number, readonly string[]>();

  of({ id }: Person): readonly string[] {
    return this.byPerson.get(id) ?? ['canteen', 'parking', 'holidays'];
  }

  remember(person: Person, text: string): void {
    const others = this.of(person).filter((each) => each !== text);
    this.byPerson.set(person.id, [text, ...others].slice(0, 10));
  }
}

export const recentSearches = area('recent searches', () => new RecentSearches());
