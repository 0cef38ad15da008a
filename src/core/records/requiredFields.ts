import { Field } from './fields';
import type { Fields } from './record';

type RequiredFields<F extends Fields> = {
  readonly [K in keyof F]: Field<Exclude<F[K]['value'], undefined>>;
};

/**
 * The fields of a reply for one of the app's own records, where each has a value:
 *
 *     class VoucherEntity extends record('VoucherEntity', requiredFields(Voucher)) {}
 *
 * What differs stands behind them: `{ ...complete(Order, { without: ['user'] }), items: list(ItemEntity) }`.
 */
export function requiredFields<F extends Fields, Unwanted extends keyof F = never>(
  { fields }: { readonly fields: F },
  { without = [] }: { readonly without?: readonly Unwanted[] } = {},
): Omit<RequiredFields<F>, Unwanted> {
  const includedFields = Object.entries(fields).filter(
    ([name]) => !without.some((one) => one === name),
  );
  const completed = includedFields.map(([name, { kind, isSecret, isCompared }]) => [
    name,
    new Field(kind, undefined, kind.empty, isSecret, isCompared),
  ]);
  return Object.fromEntries(completed);
}
