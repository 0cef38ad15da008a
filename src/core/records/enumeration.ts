type Member<Name extends string = string, Details = unknown> = Readonly<Details> & {
  readonly name: Name;
  readonly index: number;
};

type Members<D extends Readonly<Record<string, object>>> = {
  readonly [K in keyof D & string]: Member<K, D[K]>;
};

/** The type of an enumeration's members: `type Flavor = MemberOf<typeof Flavor>`. */
export type MemberOf<E> = E[keyof E];

/**
 * Declares an enumeration. Its members can have additional properties. They are compared by
 * reference, and printed as "ApprovalStatus.failed".
 */
export function enumeration<const N extends string>(
  printedName: string,
  names: readonly N[],
): { readonly [K in N]: Member<K> };
export function enumeration<D extends Readonly<Record<string, object>>>(
  printedName: string,
  members: D,
): Members<D>;
export function enumeration(
  printedName: string,
  declaredMembers: readonly string[] | Readonly<Record<string, object>>,
) {
  const details = Array.isArray(declaredMembers)
    ? Object.fromEntries(declaredMembers.map((name) => [name, {}]))
    : (declaredMembers as Readonly<Record<string, object>>);
  // `equals` compares plain objects by their properties. Give members their own prototype, so that
  // they are compared by reference.
  const prototype = {
    toString(this: Member) {
      return `${printedName}.${this.name}`;
    },
    /** Stores only the name. The other properties may change with the next version of the app. */
    toJSON(this: Member) {
      return this.name;
    },
  };
  const members = Object.entries(details).map(([name, values], index) => {
    const member = Object.create(prototype);
    return [name, Object.freeze(Object.assign(member, { name, index }, values))];
  });
  return Object.freeze(Object.fromEntries(members));
}

export function findMember<M extends Member>(
  members: Readonly<Record<string, M>>,
  test: (member: M) => boolean,
): M | undefined {
  return Object.values(members).find(test);
}
