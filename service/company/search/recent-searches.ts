import { companyArea } from '../company';
import type { Person } from '../people/person';

/** Stores the last searches of each person, newest first. New people see some suggestions. */
class RecentSearches {
  private readonly byPerson = new Map<number, readonly string[]>();

  listFor({ id }: Person): readonly string[] {
    return this.byPerson.get(id) ?? ['canteen', 'parking', 'holidays'];
  }

  add(person: Person, text: string): void {
    const otherSearches = this.listFor(person).filter((search) => search !== text);
    this.byPerson.set(person.id, [text, ...otherSearches].slice(0, 10));
  }
}

export const recentSearches = companyArea('recent searches', () => new RecentSearches());
