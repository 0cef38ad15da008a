/** An id for each path parameter. Patterns that need other ids have their own entry. */
export type PathExamples = Readonly<Record<string, string>>;

/** Returns the URL path for a pattern such as ":groupId/members". */
export const fillPath = (pattern: string, examples: PathExamples): string =>
  `/home/${pattern.replace(/:(\w+)/g, (_, name) => {
    const example = examples[pattern] ?? examples[name];
    if (!example) throw new Error(`There is no example of "${name}".`);
    return encodeURIComponent(example);
  })}`;
