import { integer, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

/**
 * The addresses of one picture in its sizes. Older versions of the app had room for them in their store;
 * this one keeps only the user there. The order of the fields is that of the stored slots.
 */
export class LocalImageUrlData extends record('LocalImageUrlData', {
  id: integer().optional(),
  origin: string().optional(),
  sm: string().optional(),
  md: string().optional(),
  lg: string().optional(),
}) {}
