/**
 * Asks the browser to compile these chunks while they arrive, on another thread. Otherwise it would
 * compile each function when it is first called, which is most of what a start costs.
 * @param {string[]} names
 * @returns {import('vite').Plugin}
 */
export function compileAhead(names) {
  return {
    name: 'compile-ahead',
    apply: 'build',
    generateBundle: {
      // After the last plugin that puts something above the code: the request must come first.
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
