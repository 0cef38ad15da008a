import { companyArea } from './company';

/** Ids of the people who allow posts to their LinkedIn profile. */
export const linkedinUsers = companyArea('linkedin', () => new Set<number>());
