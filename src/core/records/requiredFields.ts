import { Field } from './fields';
import type { Fields } from './record';

type RequiredFields<F extends Fields> = {
  readonly [K in keyof F]: Field<Exclude<F[K]['value'], undefined>>;
};

/**
 * Returns the fields of a response for one of the app's own records, where each field has a value:
 *
 *     class VoucherEntity extends record('VoucherEntity', requiredFields(Voucher)) {}
 *
 * To replace a field, leave it out and declare another one:
 *
 *     { ...requiredFields(Order, { without: ['user'] }), userEntity: nested(UserEntity) }
 */
export function requiredFields<F extends Fields, Unwanted extends keyof F = never>(
  { fields }: { readonly fields: F },
  { without = [] }: { readonly without?: readonly Unwanted[] } = {},
): Omit<RequiredFields<F>, Unwanted> {
  const includedFields = Object.entries(fields).filter(
    ([name]) => !without.some((excludedField) => excludedField === name),
  );
  const newFields = includedFields.map(([name, { kind, isSecret, isCompared }]) => [
    name,
    new Field(kind, undefined, kind.empty, isSecret, isCompared),
  ]);
  return Object.fromEntries(newFields);
}
