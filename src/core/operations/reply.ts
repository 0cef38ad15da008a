import { nested } from '#/core/records/fields';
import { type Fields, type GivenFor, record } from '#/core/records/record';

/** A reply of the backend: what it answers stands in its "data", each part under the name of its call. */
export function reply<F extends Fields>(printedName: string, fields: F) {
  const Data = record('Data', fields);
  return class extends record(printedName, { data: nested(Data, 'data') }) {
    /** For whoever plays the backend. */
    static of(data: GivenFor<F>) {
      return new this({ data: new Data(data) });
    }
  };
}
