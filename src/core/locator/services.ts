/**
 * A service that has state, or that tests must replace. It is declared once with `singleton` or
 * `asyncSingleton`. Call it to get the instance:
 *
 *     export const analytics = singleton(() => new AnalyticsService(preferences()));
 *
 *     analytics().identifyUser(attributes);
 *
 * Stateless functions, mappers and operations are imported directly.
 */
export interface Service<T> {
  (): T;
  replace(instance: T): void;
}

interface AsyncService<T> extends Service<T> {
  /** Opens the service. Repeated calls return the same promise, unless opening has failed. */
  open(): Promise<T>;
}

/** Declares a service whose instance is created on the first call. */
export function singleton<T>(create: () => T): Service<T> {
  return service((setInstance) => setInstance(create()));
}

/** Declares a service that must be opened at start-up. Before that, calling it throws. */
export function asyncSingleton<T>(open: () => Promise<T>): AsyncService<T> {
  let openedService: Promise<T> | undefined;
  const getInstance = service<T>(() => {
    throw new Error('A service was asked for before start-up had opened it');
  });
  const setInstance = getInstance.replace;
  resetFunctions.push(() => {
    openedService = undefined;
  });

  async function openOnce(): Promise<T> {
    try {
      const instance = await open();
      setInstance(instance);
      return instance;
    } catch (error) {
      openedService = undefined;
      throw error;
    }
  }

  return Object.assign(getInstance, {
    open() {
      openedService ??= openOnce();
      return openedService;
    },
    replace(instance: T) {
      openedService = Promise.resolve(instance);
      setInstance(instance);
    },
  });
}

const resetFunctions: (() => void)[] = [];

/** Drops all instances and replacements, so that each test starts with new services. */
export function resetServices(): void {
  for (const reset of resetFunctions) reset();
}

function service<T>(create: (setInstance: (instance: T) => T) => T): Service<T> {
  let createdService: { readonly instance: T } | undefined;
  const setInstance = (instance: T) => {
    createdService = { instance };
    return instance;
  };
  resetFunctions.push(() => {
    createdService = undefined;
  });
  return Object.assign(() => (createdService ? createdService.instance : create(setInstance)), {
    replace: setInstance,
  });
}
