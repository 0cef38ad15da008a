import { area } from './company';

/** Ids of the people who allow posts to their LinkedIn profile. */
export const linkedin = area('linkedin', () => new Set<number>());
