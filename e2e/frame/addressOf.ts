/** An id for each name in the addresses of pages; some patterns need an example of their own. */
export type Examples = Readonly<Record<string, string>>;

/** Where a page is, by the pattern of its address: ":groupId/members". */
export const addressOf = (pattern: string, examples: Examples): string =>
  `/home/${pattern.replace(/:(\w+)/g, (_, name) => {
    const example = examples[pattern] ?? examples[name];
    if (!example) throw new Error(`The company has no example of "${name}".`);
    return encodeURIComponent(example);
  })}`;
