/**
 * The services of the app that keep state or must be replaceable in a test. Each is declared once,
 * with one of two lifetimes, and asked for by calling it:
 *
 *     export const analytics = singleton(() => new AnalyticsService(preferences()));
 *
 *     analytics().identifyUser(attributes);
 *
 * What has no state (a mapper, an operation, a function) is imported instead.
 */
export interface Service<T> {
  (): T;
  /** Gives every lookup this instance from now on. */
  replace(instance: T): void;
}

interface AsyncService<T> extends Service<T> {
  /** Opens the service, once however often it is called; after a failure it may be called again. */
  open(): Promise<T>;
}

/** One instance for the whole app, made when it is first asked for. */
export function singleton<T>(create: () => T): Service<T> {
  return service((keep) => keep(create()));
}

/** One instance for the whole app, opened and awaited at start-up before anybody may ask for it. */
export function asyncSingleton<T>(open: () => Promise<T>): AsyncService<T> {
  let opening: Promise<T> | undefined;
  const lookUp = service<T>(() => {
    throw new Error('A service was asked for before start-up had opened it');
  });
  const keep = lookUp.replace;
  resetFunctions.push(() => {
    opening = undefined;
  });

  async function openOnce(): Promise<T> {
    try {
      const instance = await open();
      keep(instance);
      return instance;
    } catch (error) {
      opening = undefined;
      throw error;
    }
  }

  return Object.assign(lookUp, {
    open() {
      opening ??= openOnce();
      return opening;
    },
    replace(instance: T) {
      opening = Promise.resolve(instance);
      keep(instance);
    },
  });
}

const resetFunctions: (() => void)[] = [];

/** Every service starts anew, as it was declared: what a test begins with. */
export function resetServices(): void {
  for (const reset of resetFunctions) reset();
}

function service<T>(create: (keep: (instance: T) => T) => T): Service<T> {
  let created: { readonly instance: T } | undefined;
  const keep = (instance: T) => {
    created = { instance };
    return instance;
  };
  resetFunctions.push(() => {
    created = undefined;
  });
  return Object.assign(() => (created ? created.instance : create(keep)), { replace: keep });
}
