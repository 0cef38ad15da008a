import { integer, string } from '#/core/records/fields';
import { record } from '#/core/records/record';

/**
 * The URLs of a picture in several sizes. Only older versions of the app stored them. The order of
 * the fields is the order of the stored slots.
 */
export class LocalImageUrlData extends record('LocalImageUrlData', {
  id: integer().optional(),
  origin: string().optional(),
  sm: string().optional(),
  md: string().optional(),
  lg: string().optional(),
}) {}
