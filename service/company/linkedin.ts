import { area } from './company';

/** The ids of the colleagues who let the company post on their LinkedIn page. */
export const linkedin = area('linkedin', () => new Set<number>());
