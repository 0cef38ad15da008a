import { integer, text } from '#/core/records/fields';
import { record } from '#/core/records/record';

/** The addresses of one picture in its sizes; the order of the fields is that of the stored slots. */
export class LocalImageUrlData extends record('LocalImageUrlData', {
  id: integer().optional(),
  origin: text().optional(),
  sm: text().optional(),
  md: text().optional(),
  lg: text().optional(),
}) {}
