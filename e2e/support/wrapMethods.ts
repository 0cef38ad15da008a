type Method = (this: object, ...options: unknown[]) => Promise<unknown>;

type Wrapper<T> = (
  object: T,
  callOriginal: () => Promise<unknown>,
  options: readonly unknown[],
) => Promise<unknown>;

const wrappedPrototypes = new WeakSet<object>();

/** Wraps methods of all objects that have the same prototype as the example, such as those of all pages. */
export function wrapMethods<T extends object>(
  example: T,
  names: readonly (keyof T & string)[],
  wrapper: Wrapper<T>,
): void {
  const prototype = Object.getPrototypeOf(example);
  if (wrappedPrototypes.has(prototype)) return;
  wrappedPrototypes.add(prototype);
  for (const name of names) {
    const original: Method = prototype[name];
    const wrapped: Method = function (...options) {
      const caller = new Error();
      Error.captureStackTrace(caller, wrapped);
      return wrapper(this as T, () => original.apply(this, options), options).catch((error) => {
        // Make the error name the method and the line of the test.
        error.message = error.message.replace(/^(\w+)\.\w+:/, `$1.${name}:`);
        error.stack = caller.stack?.replace('Error', () => `${error.name}: ${error.message}`);
        throw error;
      });
    };
    prototype[name] = wrapped;
  }
}
