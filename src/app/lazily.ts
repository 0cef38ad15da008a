import { type ComponentType, type FunctionComponent, lazy } from 'react';

/** A page whose code is fetched when it is first opened. */
export function lazily<P extends object>(
  load: () => Promise<ComponentType<P>>,
): FunctionComponent<P> {
  return lazy(async () => ({ default: await load() })) as unknown as FunctionComponent<P>;
}
