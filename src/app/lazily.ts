import { type ComponentType, lazy } from 'react';

/** A page whose code is fetched when it is first opened. */
export function lazily<P extends object>(load: () => Promise<ComponentType<P>>): ComponentType<P> {
  return lazy(async () => ({ default: await load() })) as unknown as ComponentType<P>;
}
