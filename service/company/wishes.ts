import { area, type Company } from './company';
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
    return this.#boards.get(boardOf(occasion)) ?? this.#first(occasion);
  }

  add(occasion: Occasion, wish: Wish): void {
    this.#boards.set(boardOf(occasion), [wish, ...this.for(occasion)]);
  }

  /** Creates sample wishes for events that have already begun. */
  #first(occasion: Occasion): readonly Wish[] {
    const { event, day, person } = occasion;
    if (!(new Date(day) <= new Date())) return [];
    const random = new Random(boardOf(occasion));
    const close = people(this.company).all.filter(
      ({ id, department }) => id !== person.id && department === person.department,
    );
    const authors = random.some(close, random.between(1, 3));
    const texts = random.some(congratulations[event] ?? [], authors.length);
    return texts.map((text, place) => ({
      authorId: authors[place]?.id ?? person.id,
      text: text.replace('{1}', person.firstName),
    }));
  }
}

const boardOf = ({ event, day, person }: Occasion) => `${event} ${day} ${person.id}`;

export const wishes = area('wishes', (company) => new Wishes(company));
