import { nested } from '#/core/records/fields';
import { type Fields, record } from '#/core/records/record';

/** Declares a response of the backend. Its `data` is a record with a printed name of its own. */
export const reply = <F extends Fields>(printedName: string, dataName: string, fields: F) =>
  record(printedName, { data: nested(record(dataName, fields), 'data') });
