import { nested } from '#/core/records/fields';
import { type Fields, record } from '#/core/records/record';

/** A reply of the backend: what it answers stands in its "data", each part under the name of its call. */
export const reply = <F extends Fields>(printedName: string, fields: F) =>
  record(printedName, { data: nested(record('Data', fields), 'data') });
