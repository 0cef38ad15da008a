import { type ComponentType, createContext } from 'react';
import type { AppRouteInfo } from '#/models/navigation';

type Variant = AppRouteInfo['variant'];

interface PageEntry<V extends Variant = Variant> {
  /** What usage reports call the page. */
  readonly name: string;
  /** Gets the values of its route as properties. */
  readonly Page: ComponentType<Extract<AppRouteInfo, { variant: V }>>;
}

/** Which page stands behind each route. */
export type PageTable = { readonly [V in Variant]: PageEntry<V> };

export const PageTableContext = createContext<PageTable | undefined>(undefined);
