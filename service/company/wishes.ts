/*
 * Keeps a board of wishes for each event of a person, and makes up a few until somebody adds a
 * real one. Sample wishes aren't stored when they are read: they are created again each time from
 * a seed made of the event, day and person, so they come out the same while the people and texts
 * stay the same. The first added wish stores them together with it.
 */
import { type Company, companyArea } from './company';
import { people } from './people/people';
import type { Person } from './people/person';
import { congratulations } from './posts/texts/congratulations';
import { Random } from './random';

export interface Wish {
  readonly authorId: number;
  readonly text: string;
}

/** An event that a wishboard is for. */
export interface Occasion {
  readonly event: string;
  /** A date such as "2027-01-31". */
  readonly day: string;
  readonly person: Person;
}

class Wishes {
  readonly #boards = new Map<string, readonly Wish[]>();

  constructor(private readonly company: Company) {}

  /** Returns the wishes for an event, newest first. */
  for(occasion: Occasion): readonly Wish[] {
    return this.#boards.get(boardKey(occasion)) ?? this.#first(occasion);
  }

  add(occasion: Occasion, wish: Wish): void {
    // `for` supplies the sample wishes on the first call, so they stay below the new wish.
    this.#boards.set(boardKey(occasion), [wish, ...this.for(occasion)]);
  }

  /** Creates sample wishes for events that have already begun. */
  #first(occasion: Occasion): readonly Wish[] {
    const { event, day, person } = occasion;
    // The negated comparison also returns no wishes for an invalid date, as comparing with NaN is
    // false.
    if (!(new Date(day) <= new Date())) return [];
    const random = new Random(boardKey(occasion));
    const closeColleagues = people(this.company).all.filter(
      ({ id, department }) => id !== person.id && department === person.department,
    );
    const authors = random.sample(closeColleagues, random.between(1, 3));
    // There are never more texts than authors. An event without texts, or a person without
    // colleagues in the department, gets an empty board.
    const texts = random.sample(congratulations[event] ?? [], authors.length);
    return texts.map((text, index) => ({
      authorId: authors[index]?.id ?? person.id,
      text: text.replace('{1}', person.firstName),
    }));
  }
}

/**
 * Serves as both the map key and the random seed, so a new format would also change the sample
 * wishes.
 */
const boardKey = ({ event, day, person }: Occasion) => `${event} ${day} ${person.id}`;

export const wishes = companyArea('wishes', (company) => new Wishes(company));
