/*
 * Holds everybody in a company and answers questions about them: who has an id or email address,
 * who leads whom, and who matches a search. The constructor indexes the hired people once by id
 * and once by manager, and the lookups for managers, teams and peers read these indexes. Other
 * code gets the directory by calling `people` with a company.
 */
import { companyArea } from '../company';
import { hirePeople } from './hiring';
import type { Person } from './person';

export class People {
  private readonly byId: ReadonlyMap<number, Person>;
  /**
   * Teams by the id of their manager, in hiring order. The key `undefined` holds people without a
   * manager.
   */
  private readonly reports = new Map<number | undefined, Person[]>();

  constructor(readonly all: readonly Person[]) {
    this.byId = new Map(all.map((person) => [person.id, person]));
    for (const person of all) {
      const team = this.reports.get(person.managerId) ?? [];
      team.push(person);
      this.reports.set(person.managerId, team);
    }
  }

  find(id: number): Person | undefined {
    return this.byId.get(id);
  }

  /**
   * For ids that must exist. Use `find` if the id may be unknown.
   */
  get(id: number): Person {
    const person = this.byId.get(id);
    if (!person) throw new Error(`Nobody here has the id ${id}`);
    return person;
  }

  withEmail(email: string): Person | undefined {
    // Only the given address is converted, so stored addresses must be lowercase already.
    const lowercaseEmail = email.toLowerCase();
    return this.all.find((person) => person.email === lowercaseEmail);
  }

  managerOf(person: Person): Person | undefined {
    return person.managerId === undefined ? undefined : this.get(person.managerId);
  }

  /** Returns the manager, the manager's manager and so on. */
  leadersOf(person: Person): readonly Person[] {
    // The nearest leader comes first. The recursion ends at a person without a manager, so the
    // managers must never form a circle.
    const manager = this.managerOf(person);
    return manager ? [manager, ...this.leadersOf(manager)] : [];
  }

  reportsOf(person: Person): readonly Person[] {
    return this.reports.get(person.id) ?? [];
  }

  /** Returns the other people with the same manager. */
  peersOf(person: Person): readonly Person[] {
    const team = this.reports.get(person.managerId) ?? [];
    return team.filter((peer) => peer !== person);
  }

  /** Finds people by name, email address or position. */
  search(text: string): readonly Person[] {
    // An empty text is part of every string, so it finds everybody.
    const searchText = normalizeForSearch(text.trim());
    return this.all.filter((person) =>
      normalizeForSearch(`${person.fullName} ${person.email} ${person.designation}`).includes(
        searchText,
      ),
    );
  }
}

export const compareByName = (a: Person, b: Person) => collator.compare(a.fullName, b.fullName);

/** Puts people first if one of their names begins with the text. */
export function compareByMatch(text: string): typeof compareByName {
  const searchText = normalizeForSearch(text.trim());
  // The added spaces tie the match to the start of a word: "ana" matches "Ana Silva" and "Maria
  // Ana", but not "Diana".
  const rank = ({ fullName }: Person) =>
    ` ${normalizeForSearch(fullName)}`.includes(` ${searchText}`) ? 0 : 1;
  return (a, b) => rank(a) - rank(b) || compareByName(a, b);
}

const collator = new Intl.Collator('en');

/** Removes capitals and accents, which people omit when they search. */
const normalizeForSearch = (text: string) =>
  text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

export const people = companyArea(
  'people',
  (company, random) => new People(hirePeople(company, random)),
);
