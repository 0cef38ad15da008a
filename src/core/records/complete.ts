import { Field } from './fields';
import type { Fields } from './record';

type Complete<F extends Fields> = {
  readonly [K in keyof F]: Field<Exclude<F[K]['value'], undefined>>;
};

/**
 * The fields of a reply for one of the app's own records, where each has a value:
 *
 *     class VoucherEntity extends record('VoucherEntity', complete(Voucher)) {}
 *
 * What differs stands behind them: `{ ...complete(Order), items: list(ItemEntity) }`.
 */
export function complete<F extends Fields>({ fields }: { readonly fields: F }): Complete<F> {
  const entries = Object.entries(fields).map(([name, { kind, isSecret, isCompared }]) => [
    name,
    new Field(kind, undefined, kind.empty, isSecret, isCompared),
  ]);
  return Object.fromEntries(entries);
}
