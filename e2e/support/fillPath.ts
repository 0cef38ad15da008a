/** An id for each name in the addresses of pages; some patterns need an example of their own. */
export type PathExamples = Readonly<Record<string, string>>;

/** Where a page is, by the pattern of its address: ":groupId/members". */
export const fillPath = (pattern: string, examples: PathExamples): string =>
  `/home/${pattern.replace(/:(\w+)/g, (_, name) => {
    const example = examples[pattern] ?? examples[name];
    if (!example) throw new Error(`The backend has no example of "${name}".`);
    return encodeURIComponent(example);
  })}`;
