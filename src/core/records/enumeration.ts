type Member<Name extends string = string, Details = unknown> = Readonly<Details> & {
  readonly name: Name;
  readonly index: number;
};

type Members<D extends Readonly<Record<string, object>>> = {
  readonly [K in keyof D & string]: Member<K, D[K]>;
};

/** The members of an enumeration as one type: `type Flavor = MemberOf<typeof Flavor>`. */
export type MemberOf<E> = E[keyof E];

/**
 * Declares a closed set of named members, with or without details of their own. Members compare by
 * identity and print as "ApprovalStatus.failed".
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
  // With a prototype of their own, members are no plain objects: only the same one is equal.
  const prototype = {
    toString(this: Member) {
      return `${printedName}.${this.name}`;
    },
    /** Its details are those of the app's next version, too. */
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

/** The first member that passes the test, in the order of their declaration. */
export function findMember<M extends Member>(
  members: Readonly<Record<string, M>>,
  test: (member: M) => boolean,
): M | undefined {
  return Object.values(members).find(test);
}
