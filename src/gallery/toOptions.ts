/** Returns labels for `Tabs` that are equal to the names of the tabs. */
export const toOptions = <Name extends string>(names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, name] as const)) as Record<Name, Name>;
