import { type Fields, type RecordClass, type RecordInput, record, type ValuesOf } from './record';

type Variants = Readonly<Record<string, Fields>>;

type Variant<K, F extends Fields> = ValuesOf<F> & { readonly variant: K };

type VariantConstructors<V extends Variants> = {
  readonly [K in keyof V]: (
    ...input: keyof V[K] extends never ? [] : [values?: RecordInput<V[K]>]
  ) => Variant<K, V[K]>;
};

/**
 * The type of all variants, distinguished by `variant`: `type AppRouteInfo = UnionOf<typeof
 * AppRouteInfo>`.
 */
export type UnionOf<U> = {
  [K in keyof U]: U[K] extends (...input: never[]) => infer R ? R : never;
}[keyof U];

/**
 * Declares a union of records, which are printed as "AppRouteInfo.main(initialBottomTab: home)".
 * TypeScript checks whether a `switch` over `variant` handles all of them.
 */
export function union<V extends Variants>(
  printedName: string,
  variants: V,
): VariantConstructors<V> {
  const constructors = Object.entries(variants).map(([name, fields]) => {
    const Base: RecordClass<Fields> = record(`${printedName}.${name}`, fields);
    class Case extends Base {
      declare readonly variant: string;
    }
    Object.defineProperty(Case.prototype, 'variant', { value: name });
    return [name, (input?: RecordInput<Fields>) => new Case(input)];
  });
  return Object.freeze(Object.fromEntries(constructors));
}
