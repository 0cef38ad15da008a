import { area } from './company';

interface Wish {
  readonly authorId: number;
  readonly text: string;
}

/** The wishes of colleagues, by the id of their board. */
export const wishes = area('wishes', () => new Map<string, readonly Wish[]>());
