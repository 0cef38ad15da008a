import type { QuicklinkData } from '#/models/home/records';

/** Some links have no id of their own. */
export const linkIdOf = ({ id, linkUrl }: QuicklinkData): string => id || linkUrl;
