/**
 * Asks the browser to compile these chunks on another thread while they download. By default, it
 * compiles each function on its first call, which takes up most of the start-up time.
 * @param {string[]} names
 * @returns {import('vite').Plugin}
 */
export function compileAhead(names) {
  return {
    name: 'compile-ahead',
    apply: 'build',
    generateBundle: {
      // Run after all plugins that add a banner, because browsers only read the first line.
      order: 'post',
      handler(_, bundle) {
        for (const chunk of Object.values(bundle)) {
          if (chunk.type === 'chunk' && names.includes(chunk.name)) {
            chunk.code = `//# allFunctionsCalledOnLoad\n${chunk.code}`;
          }
        }
      },
    },
  };
}
