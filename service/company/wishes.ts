import { area } from './company';

interface Wish {
  readonly authorId: number;
  readonly text: string;
}

/** What colleagues have wished somebody, by the board that it stands on. */
export const wishes = area('wishes', () => new Map<string, readonly Wish[]>());
