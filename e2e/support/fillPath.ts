/**
 * Example values for the parameters of paths, by parameter name. If a path needs other ones, its
 * pattern is the key.
 */
export type PathExamples = Readonly<Record<string, string>>;

/** Returns the URL path for a pattern such as ":groupId/members". */
export const fillPath = (pattern: string, examples: PathExamples): string =>
  `/home/${pattern.replace(/:(\w+)/g, (_, name) => {
    const example = examples[pattern] ?? examples[name];
    if (!example) throw new Error(`There is no example of "${name}".`);
    return encodeURIComponent(example);
  })}`;
