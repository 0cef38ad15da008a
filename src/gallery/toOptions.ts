/** What the gallery chooses between goes by its own names. */
export const toOptions = <Name extends string>(names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, name] as const)) as Record<Name, Name>;
